#pragma once

#include <optional>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "legacy/Game/House/HousePaintDataHolder.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

struct HouseBuyUIPaintSettigs;
class PlayerHouses;

/// The walls of a house, inside or outside, or its floor. In his own, the player gives them another colour.
class HouseWalls : public Engine::Component {
public:
    int houseNo = 0;
    int materialID = HousePaintDataHolder::InsideWalls;
    std::vector<Engine::Ref<Engine::MeshRenderer>> walls;
    Engine::Ref<HouseWalls> outside;  // the other side of the front; none for what has only one

    /// Which side that place is on.
    HouseWalls& SideOf(Engine::Vec3 place);
    /// That the next coat will have; none in a house that isn't his.
    std::optional<Engine::Colour> NextColour() const;
    /// In the next colour; false in a house that isn't his.
    bool Paint();

    void OnEnable() override;

private:
    const HouseBuyUIPaintSettigs& Next(const PlayerHouses& house) const;
    void Show();

    int shown = 0;               // as it was built
    Engine::Colour builtColour;  // once it is painted over
};

}  // namespace Hollwick
