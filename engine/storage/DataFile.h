#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>

namespace Engine {

/// An authored JSON file below assets/. Every complaint names the file and the field.
class DataFile {
public:
    /// "data/products.json", one object. A file that is missing or holds anything else is logged and reads as an empty
    /// one.
    static nlohmann::json Load(const std::string& path);
    /// The same for a file that is one array.
    static nlohmann::json LoadList(const std::string& path);
    static void Complain(const std::string& path, const std::string& field, const std::string& problem);
};

}  // namespace Engine
