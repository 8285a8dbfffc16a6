#pragma once

#include "engine/physics/Layers.h"

namespace Velmora::Game {

/// Where a product can be.
enum class ProductPlace {
    Nowhere,  // just made, or just loaded
    Floor,
    Pile,  // set down as it was carried
    Hands,
    Display,
    StorageBox,
    Hanger,        // in a fitting room
    Chosen,        // still on display, but a customer reaches for it
    CustomerHand,  // on the way into the basket
    Basket,
    Counter,
    PlayersCounter,  // while the player sits there and can scan it
    Bag,             // scanned
    Bin,
    CargoBox,  // as delivered
};

/// What is true of every product in a place.
struct ProductPlaceRule {
    enum class Body {
        Held,      // costs physics nothing
        Standing,  // can be touched, but stays put
        Upright,   // falls straight down
        Free,
    };
    enum class Look {
        Packed,
        Bare,    // folded, without its film; shoes stay in their box
        AsItIs,  // whoever holds it shows it his way
        Hidden,
    };

    ProductPlace place;
    Body body = Body::Held;
    Look look = Look::Packed;
    int layer = Engine::Layers::Product;
    bool isUsable = false;       // the player can pick it up
    bool isCollectable = false;  // stockers can
    bool isSaved = true;         // as a loose product; otherwise whoever holds it saves it
};

const ProductPlaceRule& RuleOf(ProductPlace place);

}  // namespace Velmora::Game
