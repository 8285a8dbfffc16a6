#pragma once

#include <vector>

#include "engine/core/Colour.h"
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
        Engine::Ref<Engine::Graphic> held;  // marks the tool in the hand
        Engine::Ref<Engine::Graphic> icon;
    };
    std::vector<HandWheelSlotTemplate> templates;
    Engine::Ref<Engine::Label> wheelItemNameText;
    Engine::Ref<Engine::SceneObject>& wheelArrowTransform = m_DirectionArrow;
    Engine::Colour iconColor, iconNormalColor;  // for the icon pointed at, and for the others
    Trekmont::SoundPlayer hoverSound;

    void OnInterfaceUpdate() override;

protected:
    int SlotCount() const override { return static_cast<int>(templates.size()); }
    int OnOpened() override;
    void OnHighlighted(int slot) override;
    void OnClosed(int chosen) override;

private:
    void WheelSlotMouseEnter(int wheelIndex);
    void Colour(const HandWheelSlotTemplate& slot) const;

    const HandWheelSlotTemplate* LastHoverTemplate = nullptr;  // none in the middle
};

}  // namespace Hollwick
