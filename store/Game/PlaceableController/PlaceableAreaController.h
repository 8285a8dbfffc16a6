#pragma once

#include "engine/scene/Sequence.h"
#include "store/Game/PlaceableController/Arrival.h"
#include "store/Game/PlaceableController/PlaceableAreaBase.h"

namespace Velmora::Game {

class IProductsHandler;
class Placeable;

/// A display in the shop: a shelf, a mannequin, a storage box. It decides what may go into its slots, and offers them
/// to customers and workers while it is placed.
class PlaceableAreaController : public PlaceableAreaBase {
public:
    static constexpr float SettlingTime = 1;  // seconds until a storage box lies still and can be used

    Engine::Ref<Placeable> placeable;  // if not set, that of the same object

    /// Takes the product from wherever it is, and puts it into the slot or, on a mannequin, on its part of the body. If
    /// it can't, it does nothing and returns WhyNot. All displays are filled with this call.
    const char* Take(ProductsInfo& product, PlaceableInteractInfo& slot, Arrival arrival = Arrival::ByHand);
    /// Why that product can't lie there, as an entry of "VelmoraGeneralTable"; none if it can.
    const char* WhyNot(const Data::Products::ProductData& product, PlaceableInteractInfo& slot) const;

    /// Tries the top product of the hands or, without hands, `product`.
    void PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands, ProductsInfo* product);
    bool IsPlaceableNonSuitable(const ProductsInfo& product, PlaceableInteractInfo& slot) const;
    /// Releases the product; the caller moves it.
    void SetProductsPlaceableAreaToHandler(ProductsInfo& product, PlaceableInteractInfo& slot);

    /// Offers the slots to customers and workers, or withdraws them. Storage boxes count only in the storage area.
    void AddPlaceableAreasList();
    void DeletePlaceableAreaFromList();
    /// Offers it again once it has come to rest.
    void OnStorageBoxThrow();

    /// The slot for a product on a mannequin; none if it doesn't suit the mannequin, or if the slot is taken.
    PlaceableInteractInfo* MannequinChecker(const Data::Products::ProductData& product) const;
    /// Whether the whole body is free for a dress.
    bool FullBodyChecker() const;
    /// Marks the other half of the body as covered by the dress in `slot`; none frees it.
    void UpdateFullBodyInfo(const PlaceableInteractInfo& slot, ProductsInfo* dress) const;
    /// Called when anything but a dress is put on or taken off: a hat hides the hair.
    static void UpdateSpecialBodyInfo(PlaceableInteractInfo& slot);
    static void TakeSpecialProducts(PlaceableInteractInfo& slot);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    /// What a mannequin wears where the product would go; none if it wouldn't take the product anyway.
    const ProductsInfo* WornInsteadOf(const Data::Products::ProductData& product) const;
    Engine::Sequence OfferSlots();

    Engine::SequenceHandle StorageBoxAddDelay;
};

}  // namespace Velmora::Game
