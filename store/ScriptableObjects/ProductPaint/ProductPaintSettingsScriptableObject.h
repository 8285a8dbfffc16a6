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

/// A garment that can be painted, and the cloths that it starts with.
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
    int prefabIndex = 0;  // of the same bag at the register
    Engine::Ref<const Engine::Template> prefab;
    Picture icon;
};

/// What the studio offers.
class ProductPaintSettingsScriptableObject {
public:
    std::shared_ptr<Engine::Material> maleWorkerTshirtMaterial, femaleWorkerTshirtMaterial;
    std::vector<Picture> stickers;
    std::vector<PaintableProductData> paintableProductsTypeList;
    std::vector<ClothTexturesData> clothTextureTypeList;
    std::vector<PaintableShoppingBagData> paintableShoppingBagDataList;
    std::vector<std::shared_ptr<Engine::Material>> shoppingBagColorMaterialList;  // white, black

    /// The first one when none has it; none when there are none.
    const PaintableShoppingBagData* GetShoppingBagByID(int ID) const;
    const PaintableProductData* Find(Game::PersonType person, Game::ProductsType product) const;
    /// The first colour stands in for one that isn't there any more; none for a garment that isn't offered.
    std::shared_ptr<Engine::Material> ClothOf(Game::PersonType person, Game::ProductsType product, int colour) const;
};

}  // namespace Velmora::Data::ProductPaint
