#pragma once

namespace Velmora::Game {

/// All places where a product can be, roughly in the order of its life. ProductsInfo::MoveTo applies the rules of each.
///
/// The way of a garment from its order to its buyer: the player orders a pack of it (ItemShopCartUI), which comes by
/// truck (TruckManager) in a box (ProductCargoBox). Whoever takes it out (InteractProductsHandler, or a worker) lays it
/// on display (PlaceableAreaController). A customer carries it (CustomerHands) to the register, where it is scanned
/// (CashierController) and leaves in a bag (MetalBasket).
enum class ProductPlace {
    Nowhere,  // just created, or just loaded
    Floor,    // thrown or dropped
    Pile,     // set down as it was carried
    Hands,
    Display,
    StorageBox,
    Chosen,        // still on display, but a customer is reaching for it
    CustomerHand,  // on the way into the basket
    Basket,
    Hanger,  // left in a fitting room
    Counter,
    PlayersCounter,  // the same while the player sits there, within his reach
    Bag,
    Bin,
    CargoBox,  // as delivered
};

}  // namespace Velmora::Game
