#pragma once

#include "engine/scene/Sequence.h"
#include "store/Game/PlaceableController/PlaceableAreaBase.h"

namespace Velmora::Game {

class IProductsHandler;
class Placeable;

/// A display in the shop: a shelf, a mannequin, a storage box. It decides what may lie in its slots, and customers and
/// workers know of them while it stands.
class PlaceableAreaController : public PlaceableAreaBase {
public:
    Engine::Ref<Placeable> placeable;  // of the same object, unless set

    /// Puts the hands' top product into the slot or, for workers, who pass no hands, `product`. What doesn't fit stays
    /// where it is.
    void PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands, ProductsInfo* product);
    bool IsPlaceableNonSuitable(const ProductsInfo& product, const PlaceableInteractInfo& slot) const;
    /// Gives a product away; the caller moves it.
    void SetProductsPlaceableAreaToHandler(ProductsInfo& product, PlaceableInteractInfo& slot);

    /// Offers the slots to customers and workers, or withdraws them.
    void AddPlaceableAreasList();
    void DeletePlaceableAreaFromList();
    void OnStorageBoxThrow();

    /// A dress needs all of the body.
    bool FullBodyChecker() const;
    /// No slot of the display counts a product.
    bool IsEmpty() const;
    /// Furniture with goods on it is neither carried nor packed.
    void UpdateCarryLock();

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    void Put(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands);
    void PutOnShelf(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands);
    void PutOnMannequin(ProductsInfo& product, IProductsHandler& hands);
    void UpdateFullBodyInfo(bool isPlaceFunction);
    void TakeSpecialProducts(ProductsInfo& product);
    Engine::Sequence AddStorageBoxLater();
    bool StandsInStorageArea() const;

    Engine::SequenceHandle storageBoxAddDelay;
};

}  // namespace Velmora::Game
