#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/ui/SelectionHighlight.h"

namespace Engine {

class Label;

/// Where the letters of a text stand in the label that shows it in one line. Distances are from the label's left end.
class LetterPlaces {
public:
    LetterPlaces(const Label& label, std::string_view text);
    /// The byte of the text before which that point lies.
    std::size_t ByteAt(Vec2 screenPoint) const;
    float CaretAt(std::size_t byte) const;
    std::vector<SelectionHighlight::Run> Between(std::size_t from, std::size_t to) const;

private:
    struct Letter {
        float left, right;
        std::size_t from, to;  // the bytes that it stands for
        bool rightToLeft;
    };
    const Label& shownIn;
    std::vector<Letter> letters;  // from the left
    float start = 0;
};

}  // namespace Engine
