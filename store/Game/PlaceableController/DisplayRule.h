#pragma once

#include "store/ScriptableObjects/Furnitures/PlaceableType.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class PlaceableInteractInfo;
class ProductsInfo;
class VelmoraController;

/// What is special about a kind of display: what it takes, how that looks there, and who comes for it.
class DisplayRule {
public:
    static const DisplayRule& Of(PlaceableType kind);
    virtual ~DisplayRule() = default;

    /// Where a product goes that was meant for `aimed`, which has room; none when it has no place here.
    virtual PlaceableInteractInfo* SlotFor(const Data::Products::ProductData& product,
                                           PlaceableInteractInfo& aimed) const;
    /// The way from where the product was to where it will lie.
    virtual void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const;
    /// How it looks once it lies there.
    virtual void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const;
    /// The product has just come into the slot, or left it.
    virtual void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const;

    /// Tells customers or workers of the slot, or no longer does.
    virtual void Offer(VelmoraController& shop, PlaceableInteractInfo& slot, bool value) const;

    /// People dress it.
    virtual bool IsBody() const { return false; }
    /// It is carried with all that is in it, and is of use to workers only.
    virtual bool IsBox() const { return false; }
};

}  // namespace Velmora::Game
