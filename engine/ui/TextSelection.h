#pragma once

#include <algorithm>
#include <string_view>

namespace Engine {

/// What is marked in a text: from the anchor to the caret, before which the next letter goes. Both are byte positions.
struct TextSelection {
    std::size_t anchor = 0, caret = 0;

    std::size_t From() const { return std::min(anchor, caret); }
    std::size_t To() const { return std::max(anchor, caret); }
    bool IsEmpty() const { return anchor == caret; }
    std::string_view Of(std::string_view text) const { return text.substr(From(), To() - From()); }
    /// Moves the caret. Marks what lies on the way, or clears the marking.
    void GoTo(std::size_t place, bool marks = false) {
        caret = place;
        if (!marks) anchor = place;
    }
    bool operator==(const TextSelection&) const = default;
};

}  // namespace Engine
