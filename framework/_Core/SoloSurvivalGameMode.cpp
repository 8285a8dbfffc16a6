/*
 * Hands out the startup items once and picks the place for a respawn. The flag that remembers the
 * handout is saved and loaded with the game mode, so loading has to come before SetupPlayer to
 * prevent a second handout.
 */
#include "framework/_Core/SoloSurvivalGameMode.h"

#include <utility>

#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/SpawnPointData.h"

namespace Trekmont {

void SoloSurvivalGameMode::OnPlayerRespawn() { SetPlayerPosition(GetSpawnData()); }

void SoloSurvivalGameMode::SetupPlayer() {
    // Sets the flag and reads its old value in one step.
    if (std::exchange(m_StartupItemsAdded, true)) return;
    for (const auto& generator : m_StartupItems) {
        if (const auto item = generator.GenerateItem()) GiveOrDrop(*GetPlayer(), item);
    }
}

SpawnPointData SoloSurvivalGameMode::GetSpawnData() const {
    if (const auto* sleep = GetPlayer()->GetModule<ISleepHandler>()) {
        const SpawnPointData bed{sleep->LastSleepPosition(), sleep->LastSleepRotation()};
        // A default place means that no sleep was recorded, and the base class chooses instead.
        if (!bed.IsDefault()) return bed;
    }
    return GameMode::GetSpawnData();
}

void SoloSurvivalGameMode::LoadMembers(const Engine::ValueList& members) {
    // Without saved values the flag stays as it is.
    if (!members.empty()) m_StartupItemsAdded = members[0].As<bool>();
}

}  // namespace Trekmont
