#pragma once

#include <string>
#include <string_view>

namespace Engine {

/// Turns text with right-to-left letters into what a plain left-to-right label draws correctly: letters joined,
/// order visual. Text that is already so, and text without such letters, comes back unchanged. Labels never
/// reorder anything themselves.
class TextShaping {
public:
    static std::string ToVisual(std::string_view text);
    /// How the Latin parts of a line stay together when a label breaks an already visual line: the label breaks first.
    static bool IsRightToLeft(std::string_view text);
};

}  // namespace Engine
