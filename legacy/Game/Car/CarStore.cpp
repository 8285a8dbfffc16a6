#include "legacy/Game/Car/CarStore.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

int CarStore::Price(const Car& car) const {
    constexpr int Truck = 10'000;
    if (car.isTruck) return Truck;
    const int amount = GameSettings::Instance->mainAmount, others = static_cast<int>(carList.size()) - 1;
    return amount * 120 + (car.carID + 1) * (others ? amount * 480 / others : 0);
}

bool CarStore::IsPlayers(const Car& car) const { return std::ranges::count(playersCars, car.carID) > 0; }

bool CarStore::TryBuy(const Car& car) {
    if (IsPlayers(car) || !Velmora::Game::PlayerDatabase::Instance()->TryBuy(Price(car), true)) return false;
    playersCars.push_back(car.carID);
    ShowSigns();
    Velmora::GAZumo::SendEvent("CarBuy");
    SkillTree::AddNewSkillPoint(SkillPointType::BoughtCar);
    return true;
}

void CarStore::ShowSigns() {
    for (std::size_t i = 0; i < saleSigns.size(); ++i) saleSigns[i]->SetActive(!IsPlayers(carList[i]));
}

Engine::ValueList CarStore::SaveMembers() {
    Engine::ValueList saved;
    for (const int id : playersCars) saved.emplace_back(id);
    return saved;
}

void CarStore::LoadMembers(const Engine::ValueList& members) {
    playersCars.clear();
    for (const auto& id : members) playersCars.push_back(id.As<int>());
    ShowSigns();
}

}  // namespace Hollwick
