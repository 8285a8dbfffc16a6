#pragma once

namespace Velmora::Game {

/// Where a product can be, roughly in the order of its life. ProductsInfo::MoveTo has what is true of each place; who
/// brings it there is named here.
enum class ProductPlace {
    Nowhere,       // just made, or just loaded
    Floor,         // thrown or dropped
    Pile,          // set down as it was carried
    Hands,         // ProductStack
    Display,       // PlaceableAreaController::Take
    StorageBox,    // the same
    Chosen,        // still on display, but a customer reaches for it: CustomerHands, also for the next two
    CustomerHand,  // on the way into the basket
    Basket,
    Hanger,          // left in a fitting room
    Counter,         // CashierController, also for the next two
    PlayersCounter,  // the same, while the player sits there and can reach it
    Bag,             // CashierController
    Bin,
    CargoBox,  // as delivered
};

}  // namespace Velmora::Game
