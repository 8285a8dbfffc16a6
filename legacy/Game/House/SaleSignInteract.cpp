/*
 * Passes the use of a sign on to the seller at its plot. The seller is looked up on each call, so
 * the sign follows whoever stands there, and without one it can't be used.
 */
#include "legacy/Game/House/SaleSignInteract.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/People/HouseSeller.h"

namespace Hollwick {

HouseSeller* SaleSignInteract::Seller() const { return plot->people ? plot->people->Get<HouseSeller>() : nullptr; }

bool SaleSignInteract::InteractionEnabled() const {
    const auto* seller = Seller();
    return Interactable::InteractionEnabled() && seller && seller->InteractionEnabled();
}

void SaleSignInteract::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (auto* seller = Seller()) seller->OnInteract(character);
}

}  // namespace Hollwick
