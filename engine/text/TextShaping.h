#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Turns text with Arabic letters into what a plain left-to-right label draws correctly: letters joined, vowel marks
/// dropped, order visual; rich-text tags stay around the letters they were around. Text that is already in that form,
/// and text without such letters, comes back unchanged. Labels never reorder anything themselves.
class TextShaping {
public:
    static std::string ToVisual(std::string_view text);
    /// The letters of a plain text as they are drawn, from the left, each with the bytes that it stands for.
    struct Place {
        char32_t letter;
        std::size_t from, to;
        bool rightToLeft;
    };
    static std::vector<Place> Places(std::string_view text);
    /// Whether there are Arabic letters, in either shape. A label that breaks such a line begins at its right end.
    static bool IsRightToLeft(std::string_view text);
};

}  // namespace Engine
