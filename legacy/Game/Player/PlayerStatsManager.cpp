/*
 * Keeps running counts of the player's deeds and saves them as a plain list of numbers without
 * names. Saving and loading both go through ForEach, so that they can't disagree about the order.
 */
#include "legacy/Game/Player/PlayerStatsManager.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Skills/SkillPointValues.h"

namespace Hollwick {

/// Removes a second one, which would take over the counting from the first.
void PlayerStatsManager::OnWake() {
    if (Instance) return Owner().Destroy();
    Instance = this;
}

void PlayerStatsManager::Count(SkillPointType deed) {
    using enum SkillPointType;
    switch (deed) {
        case SoldCar: ++sold_car; break;
        case BoughtCar: ++bought_car; break;
        case SoldHouse: ++sold_house; break;
        case BoughtHouse: ++bought_house; break;
        case BoughtLand: ++bought_land; break;
        case RentHouse: ++rent_house; break;
        case CollectedRent: ++collected_rent; break;
        case OfficeInnerDecoration:
        case OfficeOuterDecoration: ++decoration_office; break;
        case Tuningcar: ++tuning_car; break;
        // Other deeds, such as DogDomestication, change no count.
        default: break;
    }
}

void PlayerStatsManager::CountBargain(bool isSuccess) {
    ++bargain_count;
    // The bool adds 1 or 0, so here the successes can't outgrow the bargains.
    success_bargain_count += isSuccess;
}

/// In the order of the saved game; new ones go to the end.
template <class Visitor>
void PlayerStatsManager::ForEach(const Visitor& visit) {
    // Goes through pointers, so that the loader can write to the members; the saver takes each
    // count by value.
    for (int* count :
         {&sold_car, &bought_car, &sold_house, &bought_house, &bought_land, &bargain_count, &success_bargain_count,
          &rent_house, &collected_rent, &decoration_house, &decoration_office, &tuning_car, &fight_tenant}) {
        visit(*count);
    }
}

Engine::ValueList PlayerStatsManager::SaveMembers() {
    Engine::ValueList counts;
    ForEach([&counts](int count) { counts.emplace_back(count); });
    return counts;
}

void PlayerStatsManager::LoadMembers(const Engine::ValueList& members) {
    std::size_t next = 0;
    ForEach([&](int& count) {
        // A shorter save with 11 values fills the counts up to decoration_office; tuning_car and
        // fight_tenant keep what they have.
        if (next < members.size()) count = members[next++].As<int>();
    });
}

}  // namespace Hollwick
