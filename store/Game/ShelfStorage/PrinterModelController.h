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

/// One product on its spot, and its price tag.
class PrinterModelController : public Engine::Component {
public:
    Engine::Ref<Engine::Collider> Collider;
    const Data::Products::ProductData* ProductData = nullptr;  // owned by the catalogue
    double Price = 0;
    double AveragePrice = 0;
    Engine::Ref<Engine::SolidText> priceText;

    void UpdateSalePrice();
    /// The limit is random each time.
    bool IsExpensivePrice() const;
    ProductSaveData* GetModelData() const;
    void ResetModel();

private:
    void Setup();
    bool isSetUp = false;
};

}  // namespace Velmora::Game
