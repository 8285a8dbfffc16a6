#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/House/SpawnedHouseBoxDatas.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class HouseBoxControllerr;

/// Shows every house that the player advertises in small, on a table top whose middle is at its object. The player may
/// put them wherever he likes; a house that is no longer on offer vanishes.
class HouseBoxSpawner : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    std::vector<Engine::Ref<const Engine::Template>> houseBoxPrefab;  // by house model
    Engine::Vec2 area{1};                                             // along x and z

    HouseBoxControllerr* GetHouseBoxByHouseNo(int houseNo) const;

    void OnEnable() override;
    void OnStart() override { SpawnHouseBoxThenGameLoaded(); }
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void SpawnNewHouseBoxInGame(int houseNo, int houseModelIndex);
    /// All that are missing, each where it stood when the game was saved.
    void SpawnHouseBoxThenGameLoaded();
    void RemoveHouseBox(int houseNo);
    void Spawn(const SpawnedHouseBoxDatas& data);
    /// The middle of a full table.
    Engine::Vec3 FindEmptyPointInArea() const;
    SpawnedHouseBoxDatas DataOf(const HouseBoxControllerr& box) const;

    std::vector<Engine::Ref<HouseBoxControllerr>> spawnedHouseBoxGamoebjects;
    std::vector<SpawnedHouseBoxDatas> spawnedHouseDatas;  // as loaded, until the houses are known
};

}  // namespace Hollwick
