/*
 * Turns a look at part of a mannequin into an outline on its garment and a static event. Without a
 * garment, both hover calls do nothing.
 */
#include "store/Game/PlaceableController/MannequinBodyInteract.h"

#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void MannequinBodyInteract::SetConnectedDres(ProductsInfo& product) {
    connectedDress = product;
    // A new garment is outlined and reported at once, without waiting for the next look.
    ActiveProductInteract();
}

void MannequinBodyInteract::ActiveProductInteract() {
    if (!connectedDress) return;
    connectedDress->ShowOutline(true);
    MannequinBodyHoverStart();
}

void MannequinBodyInteract::DisableProductInteract() {
    if (!connectedDress) return;
    connectedDress->ShowOutline(false);
    MannequinBodyHoverEnd();
}

}  // namespace Velmora::Game
