#pragma once

#include "engine/storage/Record.h"
#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Engine {
class Material;
}
namespace Velmora::Data::ProductPaint {
struct PaintableShoppingBagData;
}

namespace Velmora::Game::ProductPaint {

/// The bag that customers carry out; its picture is empty until the player designs one.
class ShoppingBagPaintSaveData : public Engine::Record {
public:
    PaintedPicture base64;
    int shoppingBagPrefabID = 0;
    int colorMatIndex = 0;  // the paper that the eraser uncovers

    // Not saved. The model belongs to the studio's settings.
    const Data::ProductPaint::PaintableShoppingBagData* PaintableShoppingBagData = nullptr;
    std::shared_ptr<const Engine::Material> cloth;  // below the paint
    std::shared_ptr<Engine::Material> InstancedMaterial;

    std::shared_ptr<Engine::Material> GetShoppingBagMaterial();
    /// The next call of GetShoppingBagMaterial creates a new one.
    void DestroyMaterial() { InstancedMaterial = nullptr; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::ProductPaint
