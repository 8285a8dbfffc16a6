#pragma once

#include "engine/scene/Sequence.h"
#include "store/Game/PlaceableController/PlaceableAreaBase.h"
#include "store/ScriptableObjects/Products/ProductsLocation.h"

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

    /// Offers the slots to customers and workers, or withdraws them. Storage boxes count only in the storage area.
    void AddPlaceableAreasList();
    void DeletePlaceableAreaFromList();
    /// It counts again once it has come to rest.
    void OnStorageBoxThrow();

    /// A dress needs all of the body.
    bool FullBodyChecker() const;
    /// A dress counts for both halves of the body, or no longer does.
    void UpdateFullBodyInfo(bool isPlaceFunction);

    /// Which of the poses the product takes here.
    int PoseOf(const ProductsInfo& product) const;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    void Put(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands);
    bool TakesInRow(const ProductsInfo& product, const PlaceableInteractInfo& slot) const;
    void PutInRow(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands);
    void MannequinChecker(ProductsInfo& product, IProductsHandler& hands);
    void TakeSpecialProducts(const ProductsInfo& product);
    Engine::Sequence AddStorageBoxLater();

    Engine::SequenceHandle storageBoxAddDelay;
};

}  // namespace Velmora::Game
