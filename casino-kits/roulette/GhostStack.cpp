/*
 * Places a preview stack on top of a real one.
 */
#include "casino-kits/roulette/GhostStack.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

void GhostStack::ShowOn(const ChipStack& stack, int value) const {
    const auto& top = stack.Owner();
    // Counted in the stack's own space: on three chips, it stands three chip heights up.
    chips->Owner().SetPosition(top.PointToWorld({0, static_cast<float>(stack.Count()) * stack.chipHeight, 0}));
    chips->SetValue(value);
}

void GhostStack::Clear() const { chips->SetValue(0); }

}  // namespace Casino
