#pragma once

#include <array>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game {

class ProductsInfo;

/// Remembers which products weren't just lying on the floor when the game was saved. After a load the player, his staff
/// and his customers have theirs back, and piles and clothes in fitting rooms are restored. If the holder no longer
/// exists, the product goes to a display or a box.
class HeldGoods : public Engine::Component, public Trekmont::ISaveableComponent, public Trekmont::IResumable {
public:
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override { saved = members; }
    void Resume(Trekmont::LoadStep step) override;

private:
    /// The order in the saved game.
    enum Holder { PlayersHands, OnHanger, WithCustomer, InPile, WithWorker, Nobody };
    using Products = std::vector<Engine::Ref<ProductsInfo>>;

    static Holder HolderOf(const ProductsInfo& product);
    std::array<Products, Nobody> FindSaved() const;
    static void PutInHands(const Products& products);
    static void HangUp(const Products& products);
    static void GiveToCustomers(const Products& products);
    static void GiveToStaff(const Products& products);
    static void PutOnDisplay(const Products& products);

    Engine::ValueList saved;  // until they are handed back
};

}  // namespace Velmora::Game
