#pragma once

#include <string_view>

namespace Engine {

/// Finds the letters of a text, some of which take several bytes. A place is the byte that a letter begins with.
class Utf8 {
public:
    static std::size_t Before(std::string_view text, std::size_t place);
    static std::size_t After(std::string_view text, std::size_t place);
    static int Count(std::string_view text);
    /// The text up to that many letters.
    static std::string_view First(std::string_view text, int letters);
};

}  // namespace Engine
