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
    /// Where the products are, bottom first; if empty, the slot's children.
    std::vector<Engine::Ref<Engine::SceneObject>> placePointList;
    Engine::Ref<SignController> signController;
    bool hasPose = false;           // products here take the display's pose
    int placeableAreaCapacity = 0;  // 0: as many as there are points
    ProductsLocation productsLocation = ProductsLocation::None;
    /// Where people stand to reach the slot.
    std::vector<Engine::Ref<Engine::SceneObject>> itemTakePoints;
    TakeItemType takeItemAnimType = TakeItemType::Mid;
    /// Outlined if the product in the player's hands belongs here.
    Engine::Ref<OutlinableZumo> signInfoOutlinableInfo;
    Engine::Ref<PlaceableAreaController> placeableAreaController;  // if not set, the nearest one above
    Engine::Ref<StoredGoods> storedGoods;                          // only on storage boxes

    bool HasAisleWorkerTarget = false;  // a worker is using it: see SlotInUse

    const std::vector<Engine::Ref<ProductsInfo>>& ProductsInfoList() const { return productsInfoList; }
    /// The one on top; none when the slot is empty.
    ProductsInfo* TopProduct() const;
    /// The one that the player takes here: a dress comes off at either half of the body.
    ProductsInfo* ProductToTake() const;
    /// A dress counts for both halves of a mannequin, but lies in one slot only.
    int PlacedProductsCount() const;
    int PlaceableAreaCapacity() const;
    bool HasRoom() const override { return PlacedProductsCount() < PlaceableAreaCapacity(); }
    bool IsHalfOfBody() const;
    /// The last kind of product here, even after the last one is gone.
    const std::string& LastProductSpecialId() const { return lastProductSpecialId; }
    /// For loading.
    void RememberProduct(std::string specialId) { lastProductSpecialId = std::move(specialId); }
    /// For a display on a table, the points of the table.
    const std::vector<Engine::Ref<Engine::SceneObject>>& ItemTakePoints() const;
    /// The player is moving the furniture, or what it stands on.
    bool IsBeingMoved() const;
    /// False once the display has left its table, or the box its shelf.
    bool IsReachedFrom(const Engine::SceneObject& point) const;

    /// Takes the product from wherever it was, without any check: use PlaceableAreaController::Take if unsure.
    void Put(ProductsInfo& product, Arrival arrival = Arrival::ByHand);
    /// Releases the product; the caller moves it. Does nothing if it isn't here.
    void CustomerTakedProduct(ProductsInfo& product);
    /// Puts it into the box in the player's arms. Returns the same as PlaceableAreaController::Take.
    const char* MoveProductsToPlaceableAndCarryable(ProductsInfo& product);

    bool Holds(const ProductsInfo& product) const;
    ProductsInfo* HasProduct(std::string_view specialId) const;
    /// The uppermost one of that kind.
    ProductsInfo* GetLastProduct(std::string_view specialId) const;
    /// A dress in another slot covers this one as well.
    void SetCoveredBy(ProductsInfo* dress);
    /// Arranges the points above each other, one product's height apart.
    void Stack(float height);
    /// The product takes the display's pose, if this slot has one.
    void ProductsSetBlendShape(ProductsInfo& product) const;
    /// One of ProductPoses.
    int PoseOf(const ProductsInfo& product) const;
    /// For mannequins with hair.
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
    /// Prevents packing furniture with products in it.
    void LockDisplay() const;

    std::vector<Engine::Ref<ProductsInfo>> productsInfoList;
    Engine::Ref<ProductsInfo> coveredBy;
    std::string productSpecialId;  // from a saved game
    std::string lastProductSpecialId;
    bool isPaintedProduct = false;
    bool outlineActive = false;
    Engine::Ref<CanBePutStandPlaceable> canbePutPlaceable;
};

}  // namespace Velmora::Game
