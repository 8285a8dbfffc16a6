#pragma once

#include <vector>

#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/_Core/GameMode.h"

namespace Trekmont {

/// After his death, the player comes back where he last slept.
class SoloSurvivalGameMode : public GameMode {
public:
    /// Given to the player once in each game.
    std::vector<InventorySystem::ItemGenerator> m_StartupItems;

    Engine::ValueList SaveMembers() override { return {m_StartupItemsAdded}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void SetupPlayer() override;
    void OnPlayerRespawn() override;
    SpawnPointData GetSpawnData() const override;

private:
    bool m_StartupItemsAdded = false;
};

}  // namespace Trekmont
