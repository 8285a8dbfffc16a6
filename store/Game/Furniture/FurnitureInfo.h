#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "framework/Pooling/IPoolObjectReset.h"

namespace Velmora::Game {

/// Which furniture of the catalogue an object is.
class FurnitureInfo : public Engine::Component, public Trekmont::IPoolObjectReset {
public:
    std::string specialId;

    void ResetWhenSendingPool() override;
};

}  // namespace Velmora::Game
