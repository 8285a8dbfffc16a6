/*
 * Fills half of the empty points with random kinds of rubbish when the shop opens. The list
 * usablePoints serves one such round: it is rebuilt first, and each draw removes an entry.
 */
#include "legacy/Game/Rycle/TrashCreatManager.h"

#include <algorithm>
#include <iterator>
#include <span>

#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Rycle/TrashPoint.h"

namespace Hollwick {

using Engine::Random;

void TrashCreatManager::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldManager::ShopOpens, this, &TrashCreatManager::CreatTrash);
}

void TrashCreatManager::TriggerCreatTrash() {
    usablePoints.clear();
    std::ranges::copy_if(points, std::back_inserter(usablePoints),
                         [](const auto& point) { return point->Status() == TrashCreatStatus::empty; });
}

// The list must not be empty here. CreatTrash ensures this by drawing at most half of it.
TrashPoint& TrashCreatManager::GetUsablePoint() {
    Random::Shuffle(usablePoints);
    auto& point = *usablePoints.back();
    usablePoints.pop_back();
    return point;
}

void TrashCreatManager::CreatTrash() {
    TriggerCreatTrash();
    // The half is rounded down: 7 free points get 3 pieces, a single one gets none.
    for (auto wanted = usablePoints.size() / 2; wanted > 0; --wanted)
        GetUsablePoint().Fill(*Random::Pick(std::span(kinds)));
}

}  // namespace Hollwick
