#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

class ProductsInfo;

/// A part of a mannequin that reports when its clothes are looked at.
class MannequinBodyInteract : public Engine::Component {
public:
    inline static Engine::StaticEvent<> MannequinBodyHoverStart;
    inline static Engine::StaticEvent<> MannequinBodyHoverEnd;

    ProductsInfo* ConnectedDres() const { return connectedDress.Get(); }
    void SetConnectedDres(ProductsInfo& product);

    void ActiveProductInteract();
    void DisableProductInteract();

private:
    Engine::Ref<ProductsInfo> connectedDress;
};

}  // namespace Velmora::Game
