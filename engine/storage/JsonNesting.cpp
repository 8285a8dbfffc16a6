/*
 * Counts open brackets outside strings in one pass and without recursion, so its own use of memory
 * doesn't grow with the depth.
 */
#include "engine/storage/JsonNesting.h"

namespace Engine {

bool JsonNesting::IsTooDeep(std::string_view json) {
    int depth = 0;
    bool quoted = false;
    for (std::size_t i = 0; i < json.size(); ++i) {
        switch (json[i]) {
            // Skips the escaped character, so that \" doesn't end the string.
            case '\\': ++i; break;
            case '"': quoted = !quoted; break;
            case '[':
            case '{':
                if (!quoted && ++depth > MaxDepth) return true;
                break;
            case ']':
            case '}': depth -= !quoted; break;
            default: break;
        }
    }
    return false;
}

}  // namespace Engine
