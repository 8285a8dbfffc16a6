#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game::Tutorial {

/// Keeps its object over the first box of goods, wherever that lies among delivered furniture or is carried to.
class GoodsToUnpack : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora::Game::Tutorial
