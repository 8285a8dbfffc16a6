#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/PlaceableController/IProductSlot.h"
#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/ScriptableObjects/Products/ProductsLocation.h"

namespace Velmora {
class OutlinableZumo;
}

namespace Velmora::Game {

class CanBePutStandPlaceable;
class PlaceableAreaController;
class ProductsInfo;
class SignController;
class StoredGoods;

/// A slot of a display: a pile on a shelf, a part of a mannequin's body, the inside of a storage box. It holds products
/// of one kind, the last one on top, and saves them as an id and a count.
class PlaceableInteractInfo : public Engine::Component, public Trekmont::ISaveableComponent, public IProductSlot {
public:
    /// Where the products lie, bottom first; the slot's children, unless set.
    std::vector<Engine::Ref<Engine::SceneObject>> placePointList;
    Engine::Ref<SignController> signController;
    bool hasPose = false;           // products here take the display's pose
    int placeableAreaCapacity = 0;  // 0: as many as there are place points
    ProductsLocation productsLocation = ProductsLocation::None;
    /// Where people stand to reach the slot.
    std::vector<Engine::Ref<Engine::SceneObject>> itemTakePoints;
    TakeItemType takeItemAnimType = TakeItemType::Mid;
    /// Lights up when the product in the player's hands belongs here.
    Engine::Ref<OutlinableZumo> signInfoOutlinableInfo;
    Engine::Ref<PlaceableAreaController> placeableAreaController;  // the nearest above, unless set
    Engine::Ref<StoredGoods> storedGoods;                          // only storage boxes have them

    bool HasAisleWorkerTarget = false;  // a stocker is on the way

    const std::vector<Engine::Ref<ProductsInfo>>& ProductsInfoList() const { return productsInfoList; }
    /// The one on top; none when the slot is empty.
    ProductsInfo* TopProduct() const;
    /// A dress counts for both halves of a mannequin, but lies in one slot only.
    int PlacedProductsCount() const { return placedProductsCount; }
    void SetPlacedProductsCount(int value);
    bool HasRoom() const override { return placedProductsCount < placeableAreaCapacity; }
    /// The kind that lay here last, also after the last one is gone.
    const std::string& LastProductSpecialId() const { return lastProductSpecialId; }
    /// A display that stands on a table is reached as the table is.
    const std::vector<Engine::Ref<Engine::SceneObject>>& ItemTakePoints() const;

    /// The animated way into the slot. The caller counts it.
    void MoveProductsToPlaceableArea(ProductsInfo& product);
    /// The same for the box in the player's arms; this one counts.
    void MoveProductsToPlaceableAndCarryable(ProductsInfo& product);
    bool Holds(const ProductsInfo& product) const;
    ProductsInfo* HasProduct(std::string_view specialId) const;
    /// The uppermost one of that kind.
    ProductsInfo* GetLastProduct(std::string_view specialId) const;
    void CustomerTakedProduct(ProductsInfo& product);
    /// Lets go of a product without counting.
    void Remove(ProductsInfo& product);
    /// Lays the place points above each other, as high as the product is.
    void Stack(float height);
    /// Of a mannequin that has any.
    void ShowHair(bool value);

    void ActiveDisableOutline(ProductsInfo* top, int countInHand);
    void DisableOutline();

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;

private:
    /// From here on the slot saves it, and physics forgets it.
    void Adopt(ProductsInfo& product);
    Engine::Sequence Settle(Engine::Ref<ProductsInfo> product);
    Engine::Sequence StoreAway(Engine::Ref<ProductsInfo> product);
    Engine::Sequence JumpIntoBox(Engine::Ref<ProductsInfo> product);
    /// Out of sight, and in a box onto its pile.
    void SwitchOff(ProductsInfo& product);
    Engine::Sequence Swing(Engine::Ref<Engine::SceneObject> hanger);
    void ProductsSetBlendShape(ProductsInfo& product);
    /// As it was when the scene was left: nobody sees it change.
    void ShowInPose(ProductsInfo& product);
    void Restore(int index);

    std::vector<Engine::Ref<ProductsInfo>> productsInfoList;
    int placedProductsCount = 0;
    std::string productSpecialId;  // as saved
    std::string lastProductSpecialId;
    bool isPaintedProduct = false;
    bool outlineActive = false;
    Engine::Ref<CanBePutStandPlaceable> canbePutPlaceable;
};

}  // namespace Velmora::Game
