#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game::Tutorial {

/// Keeps its object above the first box of products, wherever it stands or is carried.
class GoodsToUnpack : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora::Game::Tutorial
