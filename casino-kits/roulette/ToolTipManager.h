#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Casino {

class ChipStack;

/// Shows over a stack of chips what it is worth, while the player points at it.
class ToolTipManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> toolTip;
    Engine::Ref<Engine::Label> toolTipText;

    void SelectTarget(const ChipStack& stack) { target = stack; }
    void Deselect() { target = nullptr; }

    void OnLateFrame() override;

private:
    Engine::Ref<const ChipStack> target;
};

}  // namespace Casino
