#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class BugHouseDirty;
class HouseInfo;
class StainCollide;

/// The dirt of a house: each stain and the nest of bugs are there until somebody removes them. It is part of what the
/// house is worth.
class HouseDirty : public Engine::Component {
public:
    inline static Engine::StaticEvent<> OnDirtChanged;

    int houseNo = 0;
    // None in a house that can't be entered.
    std::vector<Engine::Ref<StainCollide>> stainCollides;
    Engine::Ref<BugHouseDirty> bugs;

    /// 0..1.
    float DirtyValue() const;
    void CleanHouse();
    /// One of them more; bugs come last.
    void GetDirtier();

    void OnEnable() override;
    void OnStart() override;

private:
    /// As the player knows the house, or else the market.
    const HouseInfo& Info() const;
    void SetDirt(int places);
    void Show();
};

}  // namespace Hollwick
