#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class BugHouseDirty;
class HouseInfo;
class StainCollide;

/// The dirt of a house: each stain and the nest of bugs are there until somebody removes them. It is part of what the
/// house is worth.
class HouseDirty : public Engine::Component {
public:
    int houseNo = 0;
    Engine::Vec2 floor{0};  // how wide and deep it is behind its front
    // None in a house that can't be entered.
    std::vector<Engine::Ref<StainCollide>> stainCollides;
    Engine::Ref<BugHouseDirty> bugs;

    /// 0..1.
    float DirtyValue() const;
    bool IsInside(Engine::Vec3 place) const;
    void CleanHouse();
    /// One of them more; bugs come last.
    void GetDirtier();

    void OnEnable() override;
    void OnStart() override;

private:
    const HouseInfo& Info() const;
    void SetDirt(int places);
    void Show();
};

}  // namespace Hollwick
