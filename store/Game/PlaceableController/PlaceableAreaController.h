#pragma once

#include "engine/scene/Sequence.h"
#include "store/Game/PlaceableController/Arrival.h"
#include "store/Game/PlaceableController/PlaceableAreaBase.h"

namespace Velmora::Game {

class IProductsHandler;
class Placeable;

/// A display in the shop: a shelf, a mannequin, a storage box. It decides what may lie in its slots, and customers and
/// workers know of them while it stands.
class PlaceableAreaController : public PlaceableAreaBase {
public:
    static constexpr float SettlingTime = 1;  // seconds until a storage box lies still, and counts

    Engine::Ref<Placeable> placeable;  // of the same object, unless set

    /// Takes the product from wherever it is, and lays it into the slot or, on a mannequin, on its part of the body.
    /// Otherwise nothing happens, and the answer is WhyNot. Everybody fills displays with this one call.
    const char* Take(ProductsInfo& product, PlaceableInteractInfo& slot, Arrival arrival = Arrival::ByHand);
    /// Why that product can't lie there, as an entry of "VelmoraGeneralTable"; none if it can.
    const char* WhyNot(const Data::Products::ProductData& product, PlaceableInteractInfo& slot) const;

    /// The top product of the hands or, where there are none, `product`.
    void PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands, ProductsInfo* product);
    bool IsPlaceableNonSuitable(const ProductsInfo& product, PlaceableInteractInfo& slot) const;
    /// Lets go of it; the caller moves it.
    void SetProductsPlaceableAreaToHandler(ProductsInfo& product, PlaceableInteractInfo& slot);

    /// Offers the slots to customers and workers, or withdraws them. Storage boxes count only in the storage area.
    void AddPlaceableAreasList();
    void DeletePlaceableAreaFromList();
    /// It counts again once it has come to rest.
    void OnStorageBoxThrow();

    /// Where on a mannequin a product is worn; none when it suits somebody else, or that place is taken.
    PlaceableInteractInfo* MannequinChecker(const Data::Products::ProductData& product) const;
    /// A dress needs all of the body.
    bool FullBodyChecker() const;
    /// What lies in `slot` also takes up the other half of the body; none frees it.
    void UpdateFullBodyInfo(const PlaceableInteractInfo& slot, ProductsInfo* dress) const;
    /// Anything but a dress was put on there, or taken off: below a hat there is no room for hair.
    static void UpdateSpecialBodyInfo(PlaceableInteractInfo& slot);
    static void TakeSpecialProducts(PlaceableInteractInfo& slot);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    Engine::Sequence OfferSlots();

    Engine::SequenceHandle StorageBoxAddDelay;
};

}  // namespace Velmora::Game
