#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::UI {

/// A line of the bill: products of one kind.
class CashRegisterScreenContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> modelNameText;
    Engine::Ref<Engine::Label> modelCountText;
    Engine::Ref<Engine::Label> modelPriceText;

    const std::string& ProductId() const { return productId; }
    /// Price for all of them.
    double Sum() const { return ProductPrice * ProductCount; }

    void Begin(const Data::Products::ProductData& product, double price);
    void AddOne();
    void Clear();

private:
    std::string productId;
    int ProductCount = 0;
    double ProductPrice = 0;  // of the first one
};

}  // namespace Velmora::UI
