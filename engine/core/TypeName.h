#pragma once

#include <string>
#include <typeinfo>

namespace Engine {

/// "Velmora::Game::Shelf", as written in the source.
std::string TypeName(const std::type_info& type);
/// "Shelf": the last part alone.
std::string ShortTypeName(const std::type_info& type);

}  // namespace Engine
