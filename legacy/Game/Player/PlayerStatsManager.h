/*
 * Declares the counts of the player's deeds, which Count and CountBargain raise and the saved game
 * keeps.
 */
#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

// This is enough for passing it by value, since an enum class without a stated type is an int.
enum class SkillPointType;

/// Counts the actions that bring the player experience.
class PlayerStatsManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<PlayerStatsManager> Instance;

    int sold_car = 0, bought_car = 0, sold_house = 0, bought_house = 0, bought_land = 0;
    int bargain_count = 0, success_bargain_count = 0;
    int rent_house = 0, collected_rent = 0;
    int decoration_house = 0, decoration_office = 0, tuning_car = 0, fight_tenant = 0;

    void Count(SkillPointType deed);
    void CountBargain(bool isSuccess);

    void OnWake() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    // Its body is in the .cpp, so it can be used only there.
    template <class Visitor>
    void ForEach(const Visitor& visit);
};

}  // namespace Hollwick
