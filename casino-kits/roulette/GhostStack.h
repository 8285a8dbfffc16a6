#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Casino {

class ChipStack;

/// Shows the chip that would be laid, see-through, where the player points.
class GhostStack : public Engine::Component {
public:
    static constexpr Engine::Colour ghostColor{1, 1, 1, 0.7f};  // over the chip's own

    Engine::Ref<ChipStack> chips;

    void ShowOn(const ChipStack& stack, int value) const;
    void Clear() const;
};

}  // namespace Casino
