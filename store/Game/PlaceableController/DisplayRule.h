#pragma once

#include "store/ScriptableObjects/Furnitures/PlaceableType.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class PlaceableInteractInfo;
class ProductsInfo;
class VelmoraController;

/// What is special about a kind of display: what it takes, how products look there, and whether customers or workers
/// use it.
class DisplayRule {
public:
    static const DisplayRule& Of(PlaceableType kind);
    virtual ~DisplayRule() = default;

    /// The slot for a product aimed at `aimed`, which has room; none if it has no place here.
    virtual PlaceableInteractInfo* SlotFor(const Data::Products::ProductData& product,
                                           PlaceableInteractInfo& aimed) const;
    /// Moves the product from where it was to its place.
    virtual void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const;
    /// How the product looks once it is there.
    virtual void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const;
    /// The product has just been put into the slot, or taken out.
    virtual void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const;

    /// Offers the slot to customers or workers, or withdraws it.
    virtual void Offer(VelmoraController& shop, PlaceableInteractInfo& slot, bool value) const;

    /// It is a mannequin.
    virtual bool IsBody() const { return false; }
    /// It can be carried with its contents, and only workers use it.
    virtual bool IsBox() const { return false; }
};

}  // namespace Velmora::Game
