#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class BugHouseDirty;
class HouseInfo;
class StainCollide;
class Trash;

/// The dirt of a house: stains, the nest of bugs and rubbish, each of which stays until somebody removes it. It lowers
/// the value of the house.
class HouseDirty : public Engine::Component {
public:
    int houseNo = 0;
    Engine::Ref<Engine::SceneObject> floor;  // of one piece, or of several below it
    // Empty for a house that can't be entered.
    std::vector<Engine::Ref<StainCollide>> stainCollides;
    Engine::Ref<BugHouseDirty> bugParent;  // the nest
    std::vector<Engine::Ref<const Engine::Template>> trashPrefabList;
    std::vector<Engine::Ref<Engine::SceneObject>> trashSpawnPoints;  // one for each piece, then spare ones

    const HouseInfo& Info() const;
    /// 0..1.
    float DirtyValue() const;
    void CleanHouse();
    /// Adds one piece of dirt, if possible where nobody has just cleaned; bugs come last.
    void GetDirtier();

    void OnEnable() override;
    void OnStart() override;

private:
    void SetDirt(int places);
    void Show();
    void ShowTrash(std::size_t piece, bool isThere);
    void Lay(std::size_t piece);
    /// Takes rubbish that the player drops in this house.
    void Receive(Trash& trash);
    void Count(std::size_t piece, Trash& trash);

    std::vector<Engine::Ref<Trash>> spawnedTrashs;  // in the order of their spawn points
    int justCleaned = 0;                            // bits, as in HouseInfo::dirtyPlaces
};

}  // namespace Hollwick
