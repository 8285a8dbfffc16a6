/*
 * Declares a mannequin whose hover events are static, so listeners hear of every such mannequin
 * without a reference to it.
 */
#pragma once

#include "engine/core/Event.h"
#include "store/Game/PlaceableController/PlaceableAreaBase.h"

namespace Velmora::Game {

/// A mannequin that reports when it is looked at.
class MannequinPlaceableAreaController : public PlaceableAreaBase {
public:
    inline static Engine::StaticEvent<> MannequinHoverStart;
    inline static Engine::StaticEvent<> MannequinHoverEnd;

    ProductsInfo* ConnectedDres() const { return connectedDress.Get(); }
    void SetConnectedDres(ProductsInfo& product);

    void OnHoverStart() override;
    void OnHoverEnd() override;

private:
    // Empty until SetConnectedDres is called, so ConnectedDres can return null.
    Engine::Ref<ProductsInfo> connectedDress;
};

}  // namespace Velmora::Game
