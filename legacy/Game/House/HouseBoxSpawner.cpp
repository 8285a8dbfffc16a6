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
#include "legacy/Game/People/CustomerSpawner.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Quat;
using Engine::Vec3;
using Velmora::EventManager;

void HouseBoxSpawner::OnEnable() {
    WhileEnabled(EventManager::houseAdvertAddedFromAd, [this](int, int) { FollowAdverts(); });
    WhileEnabled(EventManager::houseAdvertRemovedFromAd, [this](int) { FollowAdverts(); });
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HouseBoxSpawner::FollowAdverts);
}

HouseBoxControllerr* HouseBoxSpawner::GetHouseBoxByHouseNo(int houseNo) const {
    const auto found = std::ranges::find(boxes, houseNo, [](const auto& box) { return box->HouseNo(); });
    return found == boxes.end() ? nullptr : found->Get();
}

void HouseBoxSpawner::FollowAdverts() {
    std::erase_if(boxes, [](const auto& box) {
        const auto house = HouseMarket::Instance->Find(box->HouseNo());
        if (house && house->IsAdvertised()) return false;
        box->Remove();
        return true;
    });
    for (const auto& house : HouseMarket::Instance->Houses()) {
        const int houseNo = house->houseInfo.houseNo;
        if (!house->IsAdvertised() || GetHouseBoxByHouseNo(houseNo)) continue;
        const auto known = loaded.find(houseNo);
        if (known != loaded.end()) SpawnHouseBox(*house, known->second);
        else if (const auto place = FindEmptyPointInArea()) SpawnHouseBox(*house, *place);
    }
    loaded.clear();
}

void HouseBoxSpawner::SpawnHouseBox(const PlayerHouses& house, const Place& place) {
    const auto& made = *houseBoxPrefabs.at(static_cast<std::size_t>(house.houseModelIndex));
    auto& box = *made.Make(Owner().PointToWorld(place.position), Owner().Rotation() * place.rotation)
                     .Get<HouseBoxControllerr>();
    box.SetHouseNo(house.houseInfo.houseNo);
    boxes.emplace_back(box);
}

/// From one corner on, row by row.
std::optional<HouseBoxSpawner::Place> HouseBoxSpawner::FindEmptyPointInArea() const {
    constexpr float Apart = 0.45f, Above = 0.3f;
    constexpr Vec3 Half{0.17f, 0.2f, 0.2f};
    for (float x = (area.x - Apart) / 2; x > -area.x / 2; x -= Apart) {
        for (float z = (area.y - Apart) / 2; z > -area.y / 2; z -= Apart) {
            const auto middle = Owner().PointToWorld({x, Above, z});
            if (Engine::Physics::OverlapBox(middle, Half, Owner().Rotation()).empty()) return Place{{x, 0, z}};
        }
    }
    return std::nullopt;
}

// --- saved --------------------------------------------------------------------------------------------------------

/// One that is being moved stands where it came from.
Engine::ValueList HouseBoxSpawner::SaveMembers() {
    Engine::ValueList saved;
    for (const auto& box : boxes) {
        const auto& object = box->Owner();
        const auto& placeable = *object.Get<Velmora::Game::Placeable>();
        const bool moves = placeable.BuildingMoveActive();
        const auto place = moves ? placeable.LastPlacedPosition() : object.Position();
        const auto rotation = moves ? Engine::FromEuler(placeable.LastPlacedEuler()) : object.Rotation();
        saved.push_back(Engine::ValueList{box->HouseNo(), Owner().PointToLocal(place),
                                          glm::inverse(Owner().Rotation()) * rotation});
    }
    return {saved};
}

/// They return once the houses are known.
void HouseBoxSpawner::LoadMembers(const Engine::ValueList& members) {
    for (const auto& box : std::exchange(boxes, {})) box->Remove();
    for (const auto& saved : members.at(0).As<Engine::ValueList>()) {
        const auto& box = saved.As<Engine::ValueList>();
        loaded[box.at(0).As<int>()] = {box.at(1).As<Vec3>(), box.at(2).As<Quat>()};
    }
}

}  // namespace Hollwick
