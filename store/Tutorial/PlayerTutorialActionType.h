#pragma once

namespace Velmora::Game::Tutorial {

/// Actions that the player can learn. Part of the saved game.
enum class PlayerTutorialActionType : int {
    ProductOrdered = 0,
    TakedProductsFromCargoBox = 1,
    PlaceProductsOnShelves = 2,
    ProductPriceHasChanged = 3,
    StoreOpened = 4,
    CustomerCameToTheCashRegister = 5,
    PlayerSitToCashRegister = 6,
    ProductBarcodeScanned = 7,
};

}  // namespace Velmora::Game::Tutorial
