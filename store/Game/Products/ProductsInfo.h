#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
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

    /// Found on and below the object, unless set.
    Engine::Ref<Engine::BoxCollider> productBoxCollider;
    Engine::Ref<Engine::Rigidbody> productRigidbody;
    Engine::Ref<ProductPoses> skinnedMeshRenderer;
    Engine::Ref<ProductsPacket> packet;
    Engine::Ref<ProductsInteractable> productInteractable;
    Engine::Ref<ShoesController> shoesController;  // only shoes have one

    /// Where it is on display, if it is.
    Engine::Ref<PlaceableAreaController> placeableAreaController;
    Engine::Ref<PlaceableInteractInfo> placeableInteractInfo;

    float CurrentPlayerSellPrice = 0;  // when a customer took it
    bool isPaintedProduct = false;     // shows the player's own design
    std::string paintedProductSpecialID;

    const Data::Products::ProductData& Product() const;
    /// The id of all tweens that move it.
    const std::string& InstanceId() const { return instanceId; }

    /// Its price; none for a product that the profile doesn't know.
    ProductSaveData* GeneralSaveData() const;

    /// It lies on the floor, and stockers may pick it up.
    bool AisleWorkerCanCollectThis() const { return aisleWorkerCanCollectThis; }
    void SetAisleWorkerCanCollectThis(bool value);

    bool IsWornOn(ProductsLocation location) const;
    /// For signs: the label of the packet.
    std::shared_ptr<Engine::Material> PictureMaterial() const;

    void SetPropertyMaterials(const ContainerManager& catalogue);
    /// Takes the look of the design `paintedProductSpecialID`.
    void SetPaintableScriptableObjectAndSetTextures();
    /// Counts it as stock, a second later.
    void AddStock();

    /// Loose products fall and can be touched; those in a slot, a hand or a basket cost physics nothing.
    void SetLoose(bool value);
    void ShowPacket(bool value);
    void KillTweens() const;
    void ShowOutline(bool value) const;
    /// The slot, the box or the basket that holds it saves it instead.
    void LeaveSave();
    void JoinSave();

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    void TellSave(bool value) const;

    std::shared_ptr<const Data::Products::ProductScriptableObjects> ownEntry;
    std::string instanceId;
    bool aisleWorkerCanCollectThis = false;
};

}  // namespace Velmora::Game
