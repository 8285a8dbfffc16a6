#include "framework/_Core/SoloSurvivalGameMode.h"

#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/SpawnPointData.h"

namespace Trekmont {

void SoloSurvivalGameMode::OnPlayerRespawn() { SetPlayerPosition(GetSpawnData()); }

SpawnPointData SoloSurvivalGameMode::GetSpawnData() const {
    if (const auto* sleep = GetPlayer()->GetModule<ISleepHandler>()) {
        const SpawnPointData bed{sleep->LastSleepPosition(), sleep->LastSleepRotation()};
        if (!bed.IsDefault()) return bed;
    }
    return GameMode::GetSpawnData();
}

void SoloSurvivalGameMode::LoadMembers(const Engine::ValueList& members) {
    if (!members.empty()) m_StartupItemsAdded = members[0].As<bool>();
}

}  // namespace Trekmont
