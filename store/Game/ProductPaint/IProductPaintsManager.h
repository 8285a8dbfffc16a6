#pragma once

#include "engine/core/Ref.h"

namespace Velmora::Game {

/// Keeps what the player painted: one in each store.
class IProductPaintsManager {
public:
    virtual ~IProductPaintsManager() = default;
    inline static Engine::Ref<IProductPaintsManager> Instance;
};

}  // namespace Velmora::Game
