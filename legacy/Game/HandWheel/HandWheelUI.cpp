#include "legacy/Game/HandWheel/HandWheelUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

namespace Hollwick {

int HandWheelUI::OnOpened() {
    const auto held = HandWheelUI_Input::Instance->Held();
    for (const auto& slot : templates) {
        slot.held->SetEnabled(slot.tool == held);
        slot.icon->SetLocalScale(1.0f);
    }
    return None;
}

void HandWheelUI::OnHighlighted(int slot) {
    hovered = slot;
    for (int i = 0; i < SlotCount(); ++i) {
        const char* ground = i == slot ? "surfaceRaised" : "surfaceDark";
        templates[static_cast<std::size_t>(i)].highlight->colour = Engine::Theme::GetColour(ground);
    }
    wheelItemNameText->SetText(slot == None ? "" : templates[static_cast<std::size_t>(slot)].itemName);
    if (slot != None) hoverSound.Play2D();
}

void HandWheelUI::OnInterfaceUpdate() {
    WheelUI::OnInterfaceUpdate();
    if (!IsVisible()) return;
    const float share = Engine::Clamp01(Engine::Time::UnscaledDelta() * 10);
    for (int i = 0; i < SlotCount(); ++i) {
        auto& icon = *templates[static_cast<std::size_t>(i)].icon;
        icon.SetLocalScale(std::lerp(icon.LocalScale().x, i == hovered ? 1.2f : 1.0f, share));
    }
}

void HandWheelUI::OnClosed(int chosen) {
    if (chosen != None) HandWheelUI_Input::Instance->Choose(templates[static_cast<std::size_t>(chosen)].tool);
}

}  // namespace Hollwick
