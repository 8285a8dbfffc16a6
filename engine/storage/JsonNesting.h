#pragma once

#include <string_view>

namespace Engine {

/// For files from outside: some kilobytes of brackets take all memory, or all of the stack, when they are read.
class JsonNesting {
public:
    static constexpr int MaxDepth = 64;
    static bool IsTooDeep(std::string_view json);
};

}  // namespace Engine
