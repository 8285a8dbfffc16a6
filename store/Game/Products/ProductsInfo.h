#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Products/ProductPlace.h"
#include "store/ScriptableObjects/Products/ProductsLocation.h"

namespace Engine {
class BoxCollider;
class Material;
class Rigidbody;
}  // namespace Engine
namespace Velmora {
class ContainerManager;
}
namespace Velmora::Data::Products {
class ProductScriptableObjects;
struct ProductData;
}  // namespace Velmora::Data::Products

namespace Velmora::Game {

class PlaceableAreaController;
class PlaceableInteractInfo;
class ProductPoses;
class ProductSaveData;
class ProductsInteractable;
class ProductsPacket;
class ShoesController;

/// One product in the shop, in its packet. The same object goes from the delivery to the shelf, the customer's basket
/// and the counter.
class ProductsInfo : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    /// Its entry in the catalogue.
    Engine::Ref<const Data::Products::ProductScriptableObjects> productScriptableObjects;

    /// If not set, the one on or below the object.
    Engine::Ref<Engine::BoxCollider> productBoxCollider;
    Engine::Ref<Engine::Rigidbody> productRigidbody;
    Engine::Ref<ProductPoses> skinnedMeshRenderer;
    Engine::Ref<ProductsPacket> packetTransform;
    Engine::Ref<ProductsInteractable> productInteractable;
    Engine::Ref<ShoesController> shoesController;  // only shoes have one

    /// The display it is on, if any.
    Engine::Ref<PlaceableAreaController> placeableAreaController;
    Engine::Ref<PlaceableInteractInfo> placeableInteractInfo;

    float CurrentPlayerSellPrice = 0;  // set when a customer takes it
    bool isPaintedProduct = false;     // shows the player's own design
    std::string paintedProductSpecialID;

    const Data::Products::ProductData& Product() const;
    /// The id of all tweens that move it.
    const std::string& InstanceId() const { return instanceId; }

    /// Its price; none for a product that the profile doesn't know.
    ProductSaveData* GeneralSaveData() const;

    /// The only way to move it: it leaves its slot, and gets the behaviour of its new place. Its position doesn't
    /// change; the new holder moves it.
    void MoveTo(ProductPlace to, Engine::SceneObject* holder = nullptr);
    ProductPlace Place() const { return place; }
    /// For products without a place: drops it where lost things turn up.
    void ReturnToShop();

    /// Whether it lies on the floor, and stockers may pick it up.
    bool AisleWorkerCanCollectThis() const { return aisleWorkerCanCollectThis; }

    bool IsWornOn(ProductsLocation location) const;
    /// The packet's label, for signs.
    std::shared_ptr<Engine::Material> PictureMaterial() const;

    void SetPropertyMaterials(const ContainerManager& containerManager);
    /// Takes the look of the design `paintedProductSpecialID`.
    void SetPaintableScriptableObjectAndSetTextures();
    /// Counts it as stock, once, a second later. Called automatically at its first place.
    void AddStock();
    /// Its pack has counted since it was paid for.
    void MarkAsInStock() { isInStock = true; }

    void ShowPacket(bool value);
    void ShowOutline(bool value) const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    struct PlaceRule;
    static const PlaceRule& RuleOf(ProductPlace place);
    void LieDown();
    /// What lay on it in a pile comes down.
    void LowerPile() const;
    void SetBody(const PlaceRule& rule);
    void SetLook(const PlaceRule& rule);
    void SetSaved(bool value) const;
    void SetAisleWorkerCanCollectThis(bool value);

    std::shared_ptr<const Data::Products::ProductScriptableObjects> ownEntry;
    std::string instanceId;
    Engine::Vec3 size{1};
    ProductPlace place = ProductPlace::Nowhere;
    bool isInStock = false;
    bool aisleWorkerCanCollectThis = false;
};

}  // namespace Velmora::Game
