/*
 * Puts models of advertised houses on the table, driven by the events for added and removed
 * adverts and by a catch-up pass at the start and after a game has loaded. Loading itself only
 * stores the saved places. The catch-up pass joins them with the market's houses, which supply the
 * model index, and then forgets them. Places are kept relative to this object, so a saved model
 * returns to the same spot on the table wherever the table stands.
 */
#include "legacy/Game/House/HouseBoxSpawner.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "legacy/Game/House/HouseBoxControllerr.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Vec3;
using Velmora::EventManager;

void HouseBoxSpawner::OnEnable() {
    WhileEnabled(EventManager::houseAdvertAddedFromAd, this, &HouseBoxSpawner::SpawnNewHouseBoxInGame);
    WhileEnabled(EventManager::houseAdvertRemovedFromAd, this, &HouseBoxSpawner::RemoveHouseBox);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HouseBoxSpawner::SpawnHouseBoxThenGameLoaded);
}

HouseBoxControllerr* HouseBoxSpawner::GetHouseBoxByHouseNo(int houseNo) const {
    const auto found =
        std::ranges::find(spawnedHouseBoxGamoebjects, houseNo, [](const auto& box) { return box->HouseNo(); });
    return found == spawnedHouseBoxGamoebjects.end() ? nullptr : found->Get();
}

void HouseBoxSpawner::RemoveHouseBox(int houseNo) {
    auto* box = GetHouseBoxByHouseNo(houseNo);
    if (!box) return;
    // Taken out of the list before its object is destroyed, so that no later lookup or save meets
    // a model that is gone.
    std::erase(spawnedHouseBoxGamoebjects, box);
    box->Remove();
}

void HouseBoxSpawner::SpawnNewHouseBoxInGame(int houseNo, int houseModelIndex) {
    SpawnedHouseBoxDatas data;
    data.houseNo = houseNo;
    data.houseModelIndex = houseModelIndex;
    data.localPosition = FindEmptyPointInArea();
    Spawn(data);
}

void HouseBoxSpawner::SpawnHouseBoxThenGameLoaded() {
    for (const auto& house : HouseMarket::Instance->Houses()) {
        const int houseNo = house->houseInfo.houseNo;
        // Skipping houses that already have a model lets this pass run both at the start and after
        // loading without making doubles.
        if (!house->IsAdvertised() || GetHouseBoxByHouseNo(houseNo)) continue;
        const auto known = std::ranges::find(spawnedHouseDatas, houseNo, &SpawnedHouseBoxDatas::houseNo);
        if (known == spawnedHouseDatas.end()) {
            SpawnNewHouseBoxInGame(houseNo, house->houseModelIndex);
        } else {
            // DataOf does not fill in the model index, so it is taken from the house before Spawn
            // uses it to pick a template.
            known->houseModelIndex = house->houseModelIndex;
            Spawn(*known);
        }
    }
    spawnedHouseDatas.clear();
}

void HouseBoxSpawner::Spawn(const SpawnedHouseBoxDatas& data) {
    const auto& made = *houseBoxPrefab.at(static_cast<std::size_t>(data.houseModelIndex));
    const auto rotation = Owner().Rotation() * Engine::FromEuler(data.localEulerAngles);
    auto& box = *made.Make(Owner().PointToWorld(data.localPosition), rotation).Get<HouseBoxControllerr>();
    box.SetHouseNo(data.houseNo);
    spawnedHouseBoxGamoebjects.emplace_back(box);
}

/// Searches row by row, beginning at a corner.
Vec3 HouseBoxSpawner::FindEmptyPointInArea() const {
    constexpr float Apart = 0.45f, Above = 0.3f;
    constexpr Vec3 Half{0.17f, 0.2f, 0.2f};
    // On a table of 1 by 1, x and z each take the values 0.275 and -0.175. The next step, -0.625,
    // lies past the edge at -0.5, so four places are tried.
    for (float x = (area.x - Apart) / 2; x > -area.x / 2; x -= Apart) {
        for (float z = (area.y - Apart) / 2; z > -area.y / 2; z -= Apart) {
            const auto middle = Owner().PointToWorld({x, Above, z});
            // The tested box is centred 0.3 above the table and reaches 0.2 up and down, so it
            // spans 0.1 to 0.5 and stays clear of the top itself. The place returned is at height
            // 0.
            if (Engine::Physics::OverlapBox(middle, Half, Owner().Rotation()).empty()) return {x, 0, z};
        }
    }
    return Vec3(0);
}

// --- saved --------------------------------------------------------------------------------------------------------

/// A model that is being moved is saved at its old place.
SpawnedHouseBoxDatas HouseBoxSpawner::DataOf(const HouseBoxControllerr& box) const {
    const auto& object = box.Owner();
    const auto& placeable = *object.Get<Velmora::Game::Placeable>();
    const bool moves = placeable.BuildingMoveActive();
    const auto rotation = moves ? Engine::FromEuler(placeable.LastPlacedEuler()) : object.Rotation();
    SpawnedHouseBoxDatas data;
    data.houseNo = box.HouseNo();
    data.localPosition = Owner().PointToLocal(moves ? placeable.LastPlacedPosition() : object.Position());
    // Undoes what Spawn does: there the table's rotation is multiplied by the local one, so here
    // its inverse goes on the left. Swapping the order would turn models wrongly on a rotated
    // table.
    data.localEulerAngles = Engine::ToEuler(glm::inverse(Owner().Rotation()) * rotation);
    return data;
}

Engine::ValueList HouseBoxSpawner::SaveMembers() {
    Engine::ValueList saved;
    for (const auto& box : spawnedHouseBoxGamoebjects)
        saved.emplace_back(std::make_shared<SpawnedHouseBoxDatas>(DataOf(*box)));
    return {saved};
}

namespace {

/// Old saves have number, place and rotation in a list.
SpawnedHouseBoxDatas Read(const Engine::Value& saved) {
    if (const auto data = saved.AsRecord<SpawnedHouseBoxDatas>()) return *data;
    const auto& list = saved.As<Engine::ValueList>();
    SpawnedHouseBoxDatas data;
    data.houseNo = list.at(0).As<int>();
    data.localPosition = list.at(1).As<Vec3>();
    data.localEulerAngles = Engine::ToEuler(list.at(2).As<Engine::Quat>());
    return data;
}

}  // namespace

/// The models return once the houses are known.
void HouseBoxSpawner::LoadMembers(const Engine::ValueList& members) {
    // The exchange empties the list before the first model is removed. The present models have to
    // go, because the catch-up pass would otherwise skip their houses and ignore the saved places.
    for (const auto& box : std::exchange(spawnedHouseBoxGamoebjects, {})) box->Remove();
    spawnedHouseDatas.clear();
    for (const auto& saved : members.at(0).As<Engine::ValueList>()) spawnedHouseDatas.push_back(Read(saved));
}

}  // namespace Hollwick
