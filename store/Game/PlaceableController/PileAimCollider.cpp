/*
 * Fits a slot's box collider to its contents, so that aim follows what is there. Piles grow from
 * the bottom, while slots with a pose take the size of the garment.
 */
#include "store/Game/PlaceableController/PileAimCollider.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Vec3;

// Fit overwrites the collider, so the original box has to be saved first.
void PileAimCollider::OnWake() {
    const auto& reach = *Owner().Get<Engine::BoxCollider>();
    emptySize = reach.Size();
    emptyCentre = reach.Centre();
}

bool PileAimCollider::IsOpen() const {
    const auto& slot = *Owner().Get<PlaceableInteractInfo>();
    return slot.hasPose && !slot.TopProduct() && Inputs::InputManager::HandsAreFree();
}

void PileAimCollider::Fit(const PlaceableInteractInfo& slot) {
    const auto* top = slot.TopProduct();
    // The height of the top product counts for all: five of 0.05 make 0.25.
    if (!slot.hasPose)
        return FitPile(top ? top->Product().height * static_cast<float>(slot.ProductsInfoList().size()) : 0);
    auto& reach = *Owner().Get<Engine::BoxCollider>();
    // An empty slot gets its whole box back. With a garment, only x is kept, and y and z follow
    // its hung look.
    reach.SetSize(emptySize);
    reach.SetCentre(emptyCentre);
    if (!top) return;
    const auto& clothes = top->skinnedMeshRenderer->LookOf(ProductPoses::Hung)->bounds;
    reach.SetSize({emptySize.x, clothes.Size().y, clothes.Size().z});
    reach.SetCentre({emptyCentre.x, clothes.Centre().y, clothes.Centre().z});
}

void PileAimCollider::FitPile(float pile) {
    constexpr float Lowest = 0.04f;  // height of an empty place
    auto& reach = *Owner().Get<Engine::BoxCollider>();
    // The centre lies at half the height to keep the bottom at 0: a pile of 0.3 is centred at
    // 0.15, an empty place at 0.02.
    const float height = std::max(pile, Lowest);
    reach.SetSize({reach.Size().x, height, reach.Size().z});
    reach.SetCentre({reach.Centre().x, height / 2, reach.Centre().z});
}

}  // namespace Velmora::Game
