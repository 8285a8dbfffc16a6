/*
 * Puts a person in the office for each hired collector the player hasn't dealt with today, as far
 * as there are places. Whenever the staff changes, those still waiting are destroyed and made
 * anew, since each holds an index into the hired list that a dismissal can shift. A sequence keeps
 * their signs up to date in between.
 */
#include "legacy/Game/OfficeWorker/OfficeRentCollectorSpawner.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"

namespace Hollwick {

void OfficeRentCollectorSpawner::OnEnable() {
    WhileEnabled(OfficeBooks::Instance->OnStaffChanged, this, &OfficeRentCollectorSpawner::SetupCollectors);
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [] { RentCollector::activeTenantList->clear(); });
    RentCollector::activeTenantList->clear();
    SetupCollectors();
}

const Engine::Template& OfficeRentCollectorSpawner::GetPrefab(int ID) const {
    // Wraps around: with three prefabs, ID 4 gets the one at index 1. The list must not be empty.
    return *rentCollectorPrefabs[static_cast<std::size_t>(ID) % rentCollectorPrefabs.size()];
}

Engine::Sequence OfficeRentCollectorSpawner::KeepSigns() {
    while (true) {
        for (const auto& collector : spawnedRentCollectorsList) {
            if (collector && collector->IsWaiting()) collector->ShowWhetherHeHasMoney();
        }
        // Waits outside the loop, because SetupCollectors may replace the list in the meantime.
        co_await Engine::Seconds(0.5f);
    }
}

void OfficeRentCollectorSpawner::SetupCollectors() {
    for (const auto& collector : std::exchange(spawnedRentCollectorsList, {})) {
        // Those already walking home are left to finish, but are no longer tracked.
        if (collector && collector->IsWaiting()) collector->Owner().Destroy();
    }
    const auto& hired = OfficeBooks::Instance->workers.rentCollectorData;
    for (std::size_t i = 0; i < std::min(hired.size(), rentColectorSpawnPoint.size()); ++i) {
        if (hired[i].playerTakeMoneyToday) continue;
        const auto& place = *rentColectorSpawnPoint[i];
        auto& person = GetPrefab(hired[i].rentCollectorID).Make(place.Position(), place.Rotation());
        auto& collector = *person.Get<RentCollector>();
        collector.SetupRentCollector(static_cast<int>(i), *rentCollectorExitPoint);
        spawnedRentCollectorsList.emplace_back(collector);
    }
}

}  // namespace Hollwick
