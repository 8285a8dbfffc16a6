#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Interaction/IProductSlot.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/PlaceableController/Arrival.h"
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

    bool HasAisleWorkerTarget = false;  // a worker has his hands in it: see SlotInUse

    const std::vector<Engine::Ref<ProductsInfo>>& ProductsInfoList() const { return productsInfoList; }
    /// The one on top; none when the slot is empty.
    ProductsInfo* TopProduct() const;
    /// A dress counts for both halves of a mannequin, but lies in one slot only.
    int PlacedProductsCount() const;
    int PlaceableAreaCapacity() const;
    bool HasRoom() const override { return PlacedProductsCount() < PlaceableAreaCapacity(); }
    bool IsHalfOfBody() const;
    /// The kind that lay here last, also after the last one is gone.
    const std::string& LastProductSpecialId() const { return lastProductSpecialId; }
    /// After a load.
    void RememberProduct(std::string specialId) { lastProductSpecialId = std::move(specialId); }
    /// A display that stands on a table is reached as the table is.
    const std::vector<Engine::Ref<Engine::SceneObject>>& ItemTakePoints() const;
    /// The player moves the furniture, with all that stands on it.
    bool IsBeingMoved() const;
    /// No longer once the display was taken off its table, or the box off its shelf.
    bool IsReachedFrom(const Engine::SceneObject& point) const;

    /// Takes it from wherever it was, without a question: whoever isn't sure asks PlaceableAreaController::Take.
    void Put(ProductsInfo& product, Arrival arrival = Arrival::ByHand);
    /// Lets go of it, whoever takes it; he also moves it. Nothing happens to a product that isn't here.
    void CustomerTakedProduct(ProductsInfo& product);
    /// Into the box in the player's arms. Answers as PlaceableAreaController::Take does.
    const char* MoveProductsToPlaceableAndCarryable(ProductsInfo& product);

    bool Holds(const ProductsInfo& product) const;
    ProductsInfo* HasProduct(std::string_view specialId) const;
    /// The uppermost one of that kind.
    ProductsInfo* GetLastProduct(std::string_view specialId) const;
    /// A dress that lies in another slot reaches down to here.
    void SetCoveredBy(ProductsInfo* dress);
    /// Lays the place points above each other, as high as the product is.
    void Stack(float height);
    /// The product takes the display's pose, if this slot has one.
    void ProductsSetBlendShape(ProductsInfo& product) const;
    /// One of ProductPoses.
    int PoseOf(const ProductsInfo& product) const;
    /// Of a mannequin that has any.
    void ShowHair(bool value);

    void ActiveDisableOutline(ProductsInfo* top, int countInHand);
    void DisableOutline();

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;

private:
    void Lay(ProductsInfo& product);
    void Clear();
    void Restore();
    /// Furniture with goods in it can't be packed.
    void LockDisplay() const;

    std::vector<Engine::Ref<ProductsInfo>> productsInfoList;
    Engine::Ref<ProductsInfo> coveredBy;
    std::string productSpecialId;  // as saved
    std::string lastProductSpecialId;
    bool isPaintedProduct = false;
    bool outlineActive = false;
    Engine::Ref<CanBePutStandPlaceable> canbePutPlaceable;
};

}  // namespace Velmora::Game
