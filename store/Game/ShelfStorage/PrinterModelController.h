#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Collider;
class SolidText;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class ProductSaveData;

/// One product on its spot, and the tag with its price.
class PrinterModelController : public Engine::Component {
public:
    Engine::Ref<Engine::Collider> Collider;
    const Data::Products::ProductData* ProductData = nullptr;  // the catalogue keeps it
    double Price = 0;
    double AveragePrice = 0;
    Engine::Ref<Engine::SolidText> priceText;

    void UpdateSalePrice();
    /// Each look finds another price too much.
    bool IsExpensivePrice() const;
    ProductSaveData* GetModelData() const;
    void ResetModel();

private:
    void Setup();
    bool isSetUp = false;
};

}  // namespace Velmora::Game
