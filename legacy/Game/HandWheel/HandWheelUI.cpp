/*
 * Shows the held tool when the wheel opens, tints and enlarges the icon pointed at, and passes the
 * chosen slot's tool to HandWheelUI_Input on closing. LastHoverTemplate ties this together: the
 * highlighting code sets it, while Colour and the per-frame scaling compare slots with it by
 * address.
 */
#include "legacy/Game/HandWheel/HandWheelUI.h"

#include <cmath>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

int HandWheelUI::OnOpened() {
    const auto held = Trash::Held ? HandTool::None : HandWheelUI_Input::Instance->Held();
    for (const auto& slot : templates) {
        slot.held->SetEnabled(slot.tool == held);
        slot.icon->Owner().SetLocalScale(1.0f);
        Colour(slot);
    }
    return None;
}

void HandWheelUI::OnHighlighted(int slot) {
    // LastHoverTemplate must be null before the old slot is coloured, because Colour would
    // otherwise still take that slot for the hovered one.
    if (const auto* before = std::exchange(LastHoverTemplate, nullptr)) Colour(*before);
    wheelItemNameText->SetText("");
    if (slot != None) WheelSlotMouseEnter(slot);
}

void HandWheelUI::WheelSlotMouseEnter(int wheelIndex) {
    LastHoverTemplate = &templates[static_cast<std::size_t>(wheelIndex)];
    Colour(*LastHoverTemplate);
    wheelItemNameText->SetText(LastHoverTemplate->itemName);
    hoverSound.Play2D();
}

void HandWheelUI::Colour(const HandWheelSlotTemplate& slot) const {
    const bool isHovered = &slot == LastHoverTemplate;
    slot.highlight->colour = Engine::Theme::GetColour(isHovered ? "surfaceRaised" : "surfaceDark");
    slot.icon->colour = isHovered ? iconColor : iconNormalColor;
}

void HandWheelUI::OnInterfaceUpdate() {
    WheelUI::OnInterfaceUpdate();
    if (!IsVisible()) return;
    // Unscaled time keeps the icons moving when game time is slowed or stopped. A frame of 0.02 s
    // closes 20% of the remaining gap; from 0.1 s on, the clamp makes the icon land on its target
    // instead of overshooting.
    const float share = Engine::Clamp01(Engine::Time::UnscaledDelta() * 10);
    for (const auto& slot : templates) {
        auto& icon = slot.icon->Owner();
        icon.SetLocalScale(std::lerp(icon.LocalScale().x, &slot == LastHoverTemplate ? 1.2f : 1.0f, share));
    }
}

void HandWheelUI::OnClosed(int chosen) {
    if (chosen != None) HandWheelUI_Input::Instance->Choose(templates[static_cast<std::size_t>(chosen)].tool);
}

}  // namespace Hollwick
