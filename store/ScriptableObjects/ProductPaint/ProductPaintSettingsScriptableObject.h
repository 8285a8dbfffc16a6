#pragma once

#include <memory>
#include <vector>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Material;
class Template;
}  // namespace Engine

namespace Velmora::Data::ProductPaint {

/// A garment that can be painted, and the colours of cloth to start with.
struct PaintableProductData {
    Picture icon;
    Game::PersonType personType = Game::PersonType::Man;
    Game::ProductsType productsType = Game::ProductsType::Tshirt;
    int unlockLevel = 0;
    std::vector<std::shared_ptr<Engine::Material>> materials;  // by ClothTexturesData::index
};

/// A colour to start with.
struct ClothTexturesData {
    Picture icon;
    int index = 0;
};

struct PaintableShoppingBagData {
    int ID = 0;
    int prefabIndex = 0;  // index of the same bag at the register
    Engine::Ref<const Engine::Template> prefab;
    Picture icon;
};

/// Everything that the studio offers.
class ProductPaintSettingsScriptableObject {
public:
    std::shared_ptr<Engine::Material> maleWorkerTshirtMaterial, femaleWorkerTshirtMaterial;
    std::vector<Picture> stickers;
    std::vector<PaintableProductData> paintableProductsTypeList;
    std::vector<ClothTexturesData> clothTextureTypeList;
    std::vector<PaintableShoppingBagData> paintableShoppingBagDataList;
    std::vector<std::shared_ptr<Engine::Material>> shoppingBagColorMaterialList;  // white, black

    /// The first one if none has that ID; none if there are no bags.
    const PaintableShoppingBagData* GetShoppingBagByID(int ID) const;
    const PaintableProductData* Find(Game::PersonType person, Game::ProductsType product) const;
    /// Uses the first colour if the chosen one no longer exists; none for a garment that isn't offered.
    std::shared_ptr<Engine::Material> ClothOf(Game::PersonType person, Game::ProductsType product, int colour) const;
};

}  // namespace Velmora::Data::ProductPaint
