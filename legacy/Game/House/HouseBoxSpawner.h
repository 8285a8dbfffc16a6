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

/// Shows scale models of all houses that the player advertises, on a table top centred on this object. He may put them
/// wherever he likes; the model disappears when the house is no longer on offer.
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
    /// Adds all missing models, each where it stood when the game was saved.
    void SpawnHouseBoxThenGameLoaded();
    void RemoveHouseBox(int houseNo);
    void Spawn(const SpawnedHouseBoxDatas& data);
    /// The middle if the table is full.
    Engine::Vec3 FindEmptyPointInArea() const;
    SpawnedHouseBoxDatas DataOf(const HouseBoxControllerr& box) const;

    std::vector<Engine::Ref<HouseBoxControllerr>> spawnedHouseBoxGamoebjects;
    std::vector<SpawnedHouseBoxDatas> spawnedHouseDatas;  // from a saved game, until the houses are known
};

}  // namespace Hollwick
