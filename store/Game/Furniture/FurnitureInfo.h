#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "framework/Pooling/IPoolObjectReset.h"

namespace Velmora::Data::Furnitures {
struct FurnitureData;
}

namespace Velmora::Game {

/// Which furniture of the catalogue an object is.
class FurnitureInfo : public Engine::Component, public Trekmont::IPoolObjectReset {
public:
    std::string templateName;

    /// None for furniture that isn't sold.
    const Data::Furnitures::FurnitureData* Data() const;

    void ResetWhenSendingPool() override;
};

}  // namespace Velmora::Game
