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

/// The walls of a house, inside or outside, or its floor. In his own houses the player can repaint them.
class HouseWalls : public Engine::Component {
public:
    int houseNo = 0;
    int materialID = HousePaintDataHolder::InsideWalls;
    std::vector<Engine::Ref<Engine::MeshRenderer>> walls;
    Engine::Ref<HouseWalls> outside;  // the other side of the front wall; none if there is only one side

    /// The side of the wall that the place is on.
    HouseWalls& SideOf(Engine::Vec3 place);
    /// The colour of the next coat; none if the house isn't the player's.
    std::optional<Engine::Colour> NextColour() const;
    /// Paints it in the next colour; false if the house isn't the player's.
    bool Paint();

    void OnEnable() override;

private:
    const HouseBuyUIPaintSettigs& Next(const PlayerHouses& house) const;
    void Show();

    int shown = 0;               // the paint on display; 0 is the original
    Engine::Colour builtColour;  // set when it is first painted over
};

}  // namespace Hollwick
