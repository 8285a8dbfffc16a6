/*
 * Shows an amount won or lost in a small pop-up that disappears by itself.
 */
#include "legacy/Game/Casino/CasinoUIManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"

namespace Casino {

void CasinoUIManager::ShowMoneyStatur(int money) {
    if (!IsActiveAndEnabled()) return;
    // 0 is shown as a loss.
    const bool isGain = money >= 1;
    const auto amount = Engine::FormatDollars(money);
    moneyText->SetText(isGain ? Engine::Wording("Casino", "Back", {amount}) : amount);
    moneyText->colour = changeImage->colour = isGain ? winColor : loseColor;
    changeImage->icon = isGain ? "up" : "down";
    // Without this, the earlier sequence would hide the new amount too soon: one shown 2 seconds
    // after another would be gone after 1.
    StopSequence(shown);
    shown = StartSequence(ScaleDown());
}

Engine::Sequence CasinoUIManager::ScaleDown() {
    constexpr float Appears = 0.25f, Stays = 3;
    uiGroup->SetActive(true);
    uiGroup->SetLocalScale(0.6f);
    Engine::Tween::Scale(*uiGroup, Engine::Vec3(1), Appears).SetEase(Engine::Ease::BackOut);
    co_await Engine::Seconds(Stays);
    uiGroup->SetActive(false);
}

// ScaleDown may not have reached its end, so the group is hidden here as well.
void CasinoUIManager::OnDisable() { uiGroup->SetActive(false); }

}  // namespace Casino
