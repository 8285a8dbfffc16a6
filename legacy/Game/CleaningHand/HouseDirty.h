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

/// The dirt of a house: each stain, the nest of bugs and the rubbish that lies about are there until somebody removes
/// them. It is part of what the house is worth.
class HouseDirty : public Engine::Component {
public:
    int houseNo = 0;
    // None in a house that can't be entered.
    std::vector<Engine::Ref<StainCollide>> stainCollides;
    Engine::Ref<BugHouseDirty> bugParent;  // the nest
    std::vector<Engine::Ref<const Engine::Template>> trashPrefabList;
    std::vector<Engine::Ref<Engine::SceneObject>> trashSpawnPoints;  // one for each piece

    const HouseInfo& Info() const;
    /// 0..1.
    float DirtyValue() const;
    void CleanHouse();
    /// One of them more, where nobody has just cleaned if there is such a place; bugs come last.
    void GetDirtier();

    void OnEnable() override;
    void OnStart() override;

private:
    void SetDirt(int places);
    void Show();
    void ShowTrash(std::size_t piece, bool isThere);
    /// What the player drops in this house.
    void Receive(Trash& trash);
    void Count(std::size_t piece, Trash& trash);

    std::vector<Engine::Ref<Trash>> spawnedTrashs;  // by their points
    int justCleaned = 0;                            // places
};

}  // namespace Hollwick
