#pragma once

#include <string_view>

namespace Engine {

/// Whether two names differ in letter case at most.
bool EqualsIgnoreCase(std::string_view a, std::string_view b);

}  // namespace Engine
