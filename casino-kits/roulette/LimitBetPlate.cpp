/*
 * Holds the table's limits, shows them on a plate, and checks a total against them. A refused
 * total lights the plate for a few seconds.
 */
#include "casino-kits/roulette/LimitBetPlate.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"

namespace Casino {

void LimitBetPlate::OnStart() {
    plate->Owner().SetActive(false);
    UpdateText();
}

void LimitBetPlate::OnDisable() {
    if (plate) plate->Fade(false, 0);
}

bool LimitBetPlate::AllowLimit(int total) {
    // Both limits are allowed themselves: from 1 to 1000, only totals such as 0 or 1001 are
    // refused.
    if (total >= min && total <= max) return true;
    // Otherwise the earlier flash would fade the plate out too soon.
    StopSequence(flashing);
    flashing = StartSequence(Flash());
    return false;
}

void LimitBetPlate::SetBetLimits(int minBet, int maxBet) {
    min = minBet;
    max = maxBet;
    UpdateText();
}

void LimitBetPlate::UpdateText() const {
    minT->SetText(Engine::FormatMoney(min));
    maxT->SetText(Engine::FormatMoney(max));
}

Engine::Sequence LimitBetPlate::Flash() {
    constexpr float Fades = 0.3f, ToBeRead = 4;
    plate->Fade(true, Fades);
    co_await Engine::Seconds(ToBeRead);
    plate->Fade(false, Fades);
}

}  // namespace Casino
