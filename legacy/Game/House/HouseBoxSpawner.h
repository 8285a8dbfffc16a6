#pragma once

#include <map>
#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class HouseBoxControllerr;
class PlayerHouses;

/// Shows every house that the player advertises in small, on a table top whose middle is at its object. The player may
/// put them wherever he likes; a house that is no longer on offer vanishes.
class HouseBoxSpawner : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    std::vector<Engine::Ref<const Engine::Template>> houseBoxPrefabs;  // by house model
    Engine::Vec2 area{1};                                              // along x and z

    HouseBoxControllerr* GetHouseBoxByHouseNo(int houseNo) const;

    void OnEnable() override;
    void OnStart() override { FollowAdverts(); }
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    struct Place {  // as seen from the table
        Engine::Vec3 position{0};
        Engine::Quat rotation = Engine::NoRotation;
    };
    void FollowAdverts();
    void SpawnHouseBox(const PlayerHouses& house, const Place& place);
    /// None when the table is full.
    std::optional<Place> FindEmptyPointInArea() const;

    std::vector<Engine::Ref<HouseBoxControllerr>> boxes;
    std::map<int, Place> loaded;  // where the boxes stood, by house
};

}  // namespace Hollwick
