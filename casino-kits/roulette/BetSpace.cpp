#include "casino-kits/roulette/BetSpace.h"

#include <algorithm>

#include "casino-kits/roulette/ToolTipManager.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

bool BetSpace::Covers(int number) const { return std::ranges::find(winningNumbers, number) != winningNumbers.end(); }

void BetSpace::OnPointerEnter(Engine::PointerEvent&) {
    toolTip->SelectTarget(*stack);
    Highlight(true);
}

void BetSpace::OnPointerExit(Engine::PointerEvent&) {
    toolTip->Deselect();
    Highlight(false);
}

void BetSpace::Highlight(bool value) const {
    for (const auto& light : betSpaceRender)
        if (light) light->SetActive(value);
}

}  // namespace Casino
