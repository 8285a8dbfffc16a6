#include "casino-kits/roulette/BetSpace.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace Casino {

bool BetSpace::Covers(int number) const { return std::ranges::find(winningNumbers, number) != winningNumbers.end(); }

void BetSpace::Highlight(bool value) const {
    for (const auto& light : betSpaceRender)
        if (light) light->SetActive(value);
}

}  // namespace Casino
