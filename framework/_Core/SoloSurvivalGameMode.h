#pragma once

#include "framework/_Core/GameMode.h"

namespace Trekmont {

/// Whoever slept wakes up where he lay down.
class SoloSurvivalGameMode : public GameMode {
public:
    Engine::ValueList SaveMembers() override { return {m_StartupItemsAdded}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnPlayerRespawn() override;
    SpawnPointData GetSpawnData() const override;

private:
    bool m_StartupItemsAdded = false;
};

}  // namespace Trekmont
