/*
 * Adds static events to the hover handling of a display, one for each real change.
 */
#include "store/Game/PlaceableController/MannequinPlaceableAreaController.h"

#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void MannequinPlaceableAreaController::SetConnectedDres(ProductsInfo& product) {
    connectedDress = product;
    product.ShowOutline(true);
}

void MannequinPlaceableAreaController::OnHoverStart() {
    // Tested before the base call, which sets the flag itself; afterwards a repeated call would
    // look like a new one.
    if (hoverActive) return;
    PlaceableAreaBase::OnHoverStart();
    MannequinHoverStart();
}

void MannequinPlaceableAreaController::OnHoverEnd() {
    if (!hoverActive) return;
    PlaceableAreaBase::OnHoverEnd();
    MannequinHoverEnd();
}

}  // namespace Velmora::Game
