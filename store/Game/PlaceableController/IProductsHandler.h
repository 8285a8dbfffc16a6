#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Velmora::Game {

/// Fills displays with the products in the player's hands.
class IProductsHandler : public virtual Trekmont::ICharacterModule {
public:
    virtual bool IsActive() const = 0;
    virtual int CollectedProductsCount() const = 0;
};

}  // namespace Velmora::Game
