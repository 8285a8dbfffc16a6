#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class PlayerDatabase;
class PurchasableHouseData;

/// Where an earlier game kept its data at hand.
class ScriptableObjectsManager : public Engine::Component {
public:
    std::shared_ptr<PurchasableHouseData> purchasableHouseData;
    std::shared_ptr<PlayerDatabase> playerDatabase;
};

}  // namespace Velmora::Game
