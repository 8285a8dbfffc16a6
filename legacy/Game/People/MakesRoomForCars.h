#pragma once

#include "framework/Movement/MakesRoom.h"

namespace Hollwick {

/// Makes room for the player's car as well, in which he may stop to talk.
class MakesRoomForCars : public Trekmont::MakesRoom {
protected:
    std::optional<PlayersWay> FindPlayersWay() const override;
    bool MayComeBackTo(Engine::Vec3 place) const override;
};

}  // namespace Hollwick
