#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class PlayerDatabase;
class PurchasableHouseData;

/// Keeps a scene's houses and profile at hand for whoever puts the scene together.
class ScriptableObjectsManager : public Engine::Component {
public:
    std::shared_ptr<PurchasableHouseData> purchasableHouseData;
    std::shared_ptr<PlayerDatabase> playerDatabase;
};

}  // namespace Velmora::Game
