#pragma once

#include "framework/Movement/StepsAside.h"

namespace Velmora::Game {

/// Makes room for the furniture that the player is moving as well, and doesn't come back into it.
class StepsAsideForFurniture : public Trekmont::StepsAside {
protected:
    std::optional<PlayersWay> FindPlayersWay() const override;
    bool MayComeBackTo(Engine::Vec3 place) const override;
};

}  // namespace Velmora::Game
