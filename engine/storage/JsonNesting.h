#pragma once

#include <string_view>

namespace Engine {

/// For files from outside: reading a few kilobytes of brackets can use up all memory or the whole stack.
class JsonNesting {
public:
    static constexpr int MaxDepth = 64;
    static bool IsTooDeep(std::string_view json);
};

}  // namespace Engine
