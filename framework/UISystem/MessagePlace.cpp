/*
 * Keeps the places now in use in one shared list and moves the scene's header or side object to
 * where the last of them wants it.
 */
#include "framework/UISystem/MessagePlace.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

MessagePlace& MessagePlace::AtTheSide(float height) {
    isInHeader = false;
    fromTop = height;
    return *this;
}

void MessagePlace::OnEnable() {
    auto* panel = Owner().Get<PanelUI>();  // is always there, but not always visible
    if (panel) WhileEnabled(panel->onToggled, this, &MessagePlace::Hold);
    Hold(!panel || panel->IsVisible());
}

void MessagePlace::Hold(bool isHeld) {
    // Taken out first, so a place that is held again moves to the end and isn't listed twice.
    std::erase(*held, this);
    if (isHeld) held->emplace_back(*this);
    if (held->empty() || !header || !side) return;  // the scene ends
    const auto& last = *held->back();
    auto& shown = last.isInHeader ? *header : *side;
    (last.isInHeader ? *side : *header).SetActive(false);
    shown.SetActive(true);
    shown.Get<Engine::Rect>()->anchoredPosition.y = -last.fromTop;
}

}  // namespace Trekmont::UISystem
