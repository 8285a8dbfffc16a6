#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Hollwick {
class PurchasableHouseData;
}

namespace Velmora::Game {

class PlayerDatabase;

/// Lets the code that builds a scene reach its houses and profile.
class ScriptableObjectsManager : public Engine::Component {
public:
    std::shared_ptr<Hollwick::PurchasableHouseData> purchasableHouseData;
    std::shared_ptr<PlayerDatabase> playerDatabase;
};

}  // namespace Velmora::Game
