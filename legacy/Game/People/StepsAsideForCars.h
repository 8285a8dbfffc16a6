#pragma once

#include "framework/Movement/StepsAside.h"

namespace Hollwick {

/// Makes room for the player's car as well, in which he may stop to talk.
class StepsAsideForCars : public Trekmont::StepsAside {
protected:
    std::optional<PlayersWay> FindPlayersWay() const override;
    bool MayComeBackTo(Engine::Vec3 place) const override;
};

}  // namespace Hollwick
