#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/WheelUI.h"
#include "legacy/Game/HandWheel/HandTool.h"

namespace Engine {
class Graphic;
class Label;
}  // namespace Engine

namespace Hollwick {

/// The player's tools in a circle.
class HandWheelUI : public Trekmont::UISystem::WheelUI {
public:
    struct HandWheelSlotTemplate {
        HandTool tool;
        Engine::Wording itemName;
        Engine::Ref<Engine::Graphic> highlight;
        Engine::Ref<Engine::Graphic> held;  // marks what is in the hand
        Engine::Ref<Engine::SceneObject> icon;
    };
    std::vector<HandWheelSlotTemplate> templates;
    Engine::Ref<Engine::Label> wheelItemNameText;
    Engine::Ref<Engine::SceneObject>& wheelArrowTransform = m_DirectionArrow;
    Trekmont::SoundPlayer hoverSound;

    void OnInterfaceUpdate() override;

protected:
    int SlotCount() const override { return static_cast<int>(templates.size()); }
    int OnOpened() override;
    void OnHighlighted(int slot) override;
    void OnClosed(int chosen) override;

private:
    int hovered = None;
};

}  // namespace Hollwick
