#pragma once

#include "framework/Movement/MakesRoom.h"

namespace Hollwick {

/// On the street the player may also come in his car, and stop to talk.
class MakesRoomForCars : public Trekmont::MakesRoom {
protected:
    std::optional<PlayersWay> FindPlayersWay() const override;
    bool MayComeBackTo(Engine::Vec3 place) const override;
};

}  // namespace Hollwick
