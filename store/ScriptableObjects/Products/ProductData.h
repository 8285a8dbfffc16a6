#pragma once

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsBrandsData.h"
#include "store/ScriptableObjects/Products/ProductsCategoryType.h"
#include "store/ScriptableObjects/Products/ProductsLocation.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Material;
class Record;
class Template;
}  // namespace Engine

namespace Velmora::Data::Products {

/// Everything that the shop knows about a product. The profile and saved games refer to it by `specialId`.
struct ProductData {
    bool isPaintedProduct = false;  // designed by the player
    std::string name;               // "Eleganza_Woman_Dress_017"
    std::string specialId;
    std::string productId;
    float height = 0.05f;
    Game::PersonType personType = Game::PersonType::None;
    Game::ProductsType productsType = Game::ProductsType::None;
    Game::ProductsCategoryType categoryType = Game::ProductsCategoryType::None;
    Game::ProductsLocation productsLocation = Game::ProductsLocation::None;
    Picture marketIcon;
    float marketPrice = 0;
    int gemPrice = 0;
    Engine::Ref<const Engine::Template> productPrefab;
    ProductsBrandsData productsBrandsData;
    /// The design of a painted product; set while the game runs, never authored.
    std::shared_ptr<Engine::Record> PaintedProductData;

    /// Its look: the meshes in assets/models/goods_<model>.glb ("folded", "hung", "pair", "single") and its cloth.
    std::string model;
    std::shared_ptr<Engine::Material> cloth;

    /// Units in one pack from the supplier.
    int GetMarketBuyCount() const { return categoryType == Game::ProductsCategoryType::Shoes ? 8 : 10; }
};

}  // namespace Velmora::Data::Products
