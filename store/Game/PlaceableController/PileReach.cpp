/*
 * Makes a slot's box collider as tall as its pile, and leaves a low one for an empty slot.
 */
#include "store/Game/PlaceableController/PileReach.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

void PileReach::Fit(const PlaceableInteractInfo& slot) {
    constexpr float Lowest = 0.04f;  // the empty place on the board
    const auto* top = slot.TopProduct();
    // Six products of 0.05 make 0.3, centred at 0.15 so that the bottom stays at 0. Width and
    // depth don't change.
    const float pile = top ? top->Product().height * static_cast<float>(slot.ProductsInfoList().size()) : 0;
    auto& reach = *Owner().Get<Engine::BoxCollider>();
    const float height = std::max(pile, Lowest);
    reach.SetSize({reach.Size().x, height, reach.Size().z});
    reach.SetCentre({reach.Centre().x, height / 2, reach.Centre().z});
}

}  // namespace Velmora::Game
