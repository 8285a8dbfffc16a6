#pragma once

#include <string>
#include <vector>

#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Template;
}
namespace Velmora::Data::Products {
struct ProductData;
}
namespace Velmora::Game {
class ProductsInfo;
}

namespace Velmora::Game::Cargo {

/// An opened delivery: products are taken out one by one, and with the last one the box disappears. The box saves its
/// contents; the products don't save themselves.
class ProductCargoBox : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    /// Where workers stand to take something out.
    std::vector<Engine::Ref<Engine::SceneObject>> itemTakePoints;

    const std::string& ProductId() const { return productId; }
    int ProductCount() const { return productCount; }
    const std::vector<Engine::Ref<ProductsInfo>>& ProductObject() const { return productObject; }
    /// The uppermost; none when the box is empty.
    ProductsInfo* GetProduct() const;

    ProductsInfo& SpawnProduct(const Engine::Template& recipe, const Data::Products::ProductData& product);
    /// The same for goods that come with the truck.
    void SpawnProductAndSave(const Engine::Template& recipe, const Data::Products::ProductData& product);
    /// For a worker, who carries it away; none if the box is empty.
    ProductsInfo* TakeProduct_AI();

    void OnInteract(Trekmont::ICharacter& character) override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void LetGoOfTop();
    void CloseWhenEmpty();

    std::string productId;
    int productCount = 0;
    std::vector<Engine::Ref<ProductsInfo>> productObject;  // the last one lies on top
};

}  // namespace Velmora::Game::Cargo
