

/*
 * A constant table ties each place to the physics, look, layer and flags a product has there.
 * Callers pass a place and get a reference to its row, which stays valid for the whole run.
 */
namespace Velmora::Game {

const ProductPlaceRule& RuleOf(ProductPlace place) {
    namespace Layers = Engine::Layers;
    using enum ProductPlace;
    using enum ProductPlaceRule::Body;
    using enum ProductPlaceRule::Look;
    static constexpr ProductPlaceRule Rules[] = {
        {.place = Nowhere, .body = Free, .isUsable = true},
        {.place = Floor, .body = Free, .isUsable = true, .isCollectable = true},
        {.place = Pile, .body = Standing, .isUsable = true},
        {.place = Hands},  // nobody saves the hands: in a saved game it lies on the floor
        {.place = Display, .look = AsItIs, .isSaved = false},
        {.place = StorageBox, .look = Hidden, .isSaved = false},
        {.place = Hanger, .look = AsItIs},
        {.place = Chosen, .look = AsItIs},
        {.place = CustomerHand, .look = Bare},
        {.place = Basket, .look = Hidden},
        {.place = Counter, .body = Upright, .layer = Layers::CounterItem},
        {.place = PlayersCounter, .body = Upright, .layer = Layers::CounterActive},
        {.place = Bag, .layer = Layers::Default},
        {.place = Bin, .isSaved = false},
        {.place = CargoBox, .look = Bare, .isSaved = false},
    };
    // The search goes by the place field, so rows may stand in another order than the enum. It
    // relies on finding one: a new place needs its own row.
    return *std::ranges::find(Rules, place, &ProductPlaceRule::place);
}

}  // namespace Velmora::Game
