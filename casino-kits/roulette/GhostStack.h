#pragma once

#include "engine/scene/Component.h"

namespace Casino {

class ChipStack;

/// The chip that would be laid, seen through, on the place that is pointed at.
class GhostStack : public Engine::Component {
public:
    Engine::Ref<ChipStack> chips;

    void ShowOn(const ChipStack& stack, int value) const;
    void Clear() const;
};

}  // namespace Casino
