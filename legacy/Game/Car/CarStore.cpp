/*
 * Keeps the player's cars, from purchase through saving to loading. TryBuy takes the money and
 * hands over to Give, which builds the data from the car's bay, spawns the car through Own,
 * updates the yard and tells the listeners. Loading goes through Own as well, but without payment
 * or event. The entries of bays, carList and forSale belong together by index, and the car that
 * was being driven is only entered later, in GoOnDriving.
 */
#include "legacy/Game/Car/CarStore.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/RecordList.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void CarStore::OnEnable() { WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &CarStore::GoOnDriving); }

std::shared_ptr<PlayerCarData> CarStore::Find(const Car& car) const {
    const auto found = std::ranges::find(playersCars, car.carID, [](const auto& one) { return one->carID; });
    return found == playersCars.end() ? nullptr : *found;
}

bool CarStore::TryBuy(const Car& car) {
    // Ownership is tested first, so a car that he already has is never charged again.
    if (IsPlayers(car) || !PlayerDatabase::Instance()->TryBuy(car.Price(), true)) return false;
    Give(car);
    Velmora::GAZumo::SendEvent("CarBuy");
    SkillTree::AddNewSkillPoint(SkillPointType::BoughtCar);
    return true;
}

void CarStore::Give(const Car& car) {
    if (IsPlayers(car)) return;
    // Own comes before ShowBays, which asks who owns what, and before OnBought, so that listeners
    // find the new car.
    Own(FromBay(car));
    ShowBays();
    OnBought();
}

const CarStore::Bay& CarStore::BayOf(const PlayerCarData& car) const {
    // The pointer difference is the car's index, so Model() must return the element of carList
    // itself and not a copy.
    return bays[static_cast<std::size_t>(&car.Model() - CarSettings::Instance->carList.data())];
}

void CarStore::ClearSite(const Engine::SceneObject& site, float wide, float deep) const {
    // The box takes half sizes and reaches back from the front: 6 wide and 8 deep gives a centre
    // at z -4 and half sizes 3, 1 and 4.
    const auto found =
        Engine::Physics::OverlapBox(site.PointToWorld({0, 1, -deep / 2}), {wide / 2, 1, deep / 2}, site.Rotation());
    for (const auto& car : playersCars) {
        const auto& body = car->spawnedCarObject->Owner();
        // A collider may sit on the car's own object or on one below it.
        const auto isCar = [&](const auto* solid) { return &solid->Owner() == &body || solid->Owner().IsBelow(body); };
        if (std::ranges::any_of(found, isCar)) car->spawnedCarObject->Tow();
    }
}

std::shared_ptr<PlayerCarData> CarStore::FromBay(const Car& car) const {
    auto data = std::make_shared<PlayerCarData>();
    data->carID = car.carID;
    // Car 3 gets 100 + 37 * 3, thus VLM 211.
    data->plakaName = "VLM " + std::to_string(100 + 37 * car.carID);
    const auto& bay = BayOf(*data);
    data->place = bay.place;
    data->heading = bay.heading;
    data->currentColor = car.colour;
    data->currentColor2 = car.roofColour;
    return data;
}

void CarStore::Own(const std::shared_ptr<PlayerCarData>& data) {
    // There may be more parts now than when it was saved, and while the menu reads a game there are none.
    data->wheelIsUnlockedByIndexs.resize(CarSettings::Instance->wheels.size());
    // Entries added here are false, so new parts start locked.
    data->stickerIsUnlockedByIndex.resize(CarSettings::Instance->stickers.size());
    playersCars.push_back(data);
    const auto turn = Engine::FromEuler({0, data->heading, 0});
    data->Model().carPrefab->Make(data->place, turn, nullptr, [&](Engine::SceneObject& object) {
        data->spawnedCarObject = object.Get<PlayerCar>();
        data->spawnedCarObject->data = data;
    });
}

void CarStore::ShowBays() const {
    for (std::size_t i = 0; i < bays.size(); ++i)
        bays[i].forSale->SetActive(!IsPlayers(CarSettings::Instance->carList[i]));
}

// --- saving -------------------------------------------------------------------------------------------------------

Engine::ValueList CarStore::SaveMembers() {
    int driven = -1;
    for (const auto& car : playersCars) {
        if (!car->spawnedCarObject->IsDriven()) continue;
        car->spawnedCarObject->NotePlace();
        driven = car->carID;
    }
    // The first member is itself a list, by which LoadMembers tells this form from the old one.
    return {Engine::ValueList(playersCars.begin(), playersCars.end()), driven};
}

void CarStore::LoadMembers(const Engine::ValueList& members) {
    // The list is emptied before Own fills it again, or loading would add to the cars already
    // there.
    for (const auto& car : std::exchange(playersCars, {})) car->spawnedCarObject->Owner().Destroy();
    const bool isOld = members.empty() || !members[0].Is<Engine::ValueList>();
    if (isOld) {  // an old save: only which cars he has
        for (const auto& id : members) Own(FromBay(CarSettings::Instance->GetCar(id.As<int>())));
    } else {
        for (const auto& car : Engine::RecordsOf<PlayerCarData>(members[0])) Own(car);
        drivenCar = members.at(1).As<int>();
    }
    ShowBays();
}

/// Comes last, as the player is there only when everything is loaded.
void CarStore::GoOnDriving() {
    // Reset at once, so that the id is used for one load only.
    const int id = std::exchange(drivenCar, -1);
    auto* player = Trekmont::Player::LocalPlayer();
    for (const auto& car : playersCars) {
        if (player && car->carID == id) car->spawnedCarObject->GetIn(*player);
    }
}

}  // namespace Hollwick
