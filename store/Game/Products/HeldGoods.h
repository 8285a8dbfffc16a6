#pragma once

#include <array>
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game {

class ProductsInfo;

/// Remembers which goods didn't just lie about when the game was saved. After a load the owner holds his pile again,
/// the piles that he set down stand, clothes hang in the fitting rooms, and what customers hadn't paid for lies in a
/// display or a box: they are gone.
class HeldGoods : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;

private:
    enum Holder { Hands, Hangers, Customers, Piles, Count };
    using Products = std::vector<Engine::Ref<ProductsInfo>>;

    void GiveBack();
    std::array<Products, Count> FindSaved() const;
    static void PutInHands(const Products& products);
    static void HangUp(const Products& products);
    static void PutOnDisplay(const Products& products);

    Engine::ValueList saved;  // until they are given back
};

}  // namespace Velmora::Game
