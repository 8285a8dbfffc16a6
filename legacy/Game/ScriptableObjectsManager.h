#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Hollwick {
class PurchasableHouseData;
}

namespace Velmora::Game {

class PlayerDatabase;

/// Keeps a scene's houses and profile at hand for whoever puts the scene together.
class ScriptableObjectsManager : public Engine::Component {
public:
    std::shared_ptr<Hollwick::PurchasableHouseData> purchasableHouseData;
    std::shared_ptr<PlayerDatabase> playerDatabase;
};

}  // namespace Velmora::Game
