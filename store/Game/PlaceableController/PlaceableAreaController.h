#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "store/Game/PlaceableController/DisplayRule.h"
#include "store/Game/PlaceableController/PlaceableAreaPropertyData.h"

namespace Velmora::Game {

class IProductsHandler;
class Placeable;

/// A display in the shop: a shelf, a mannequin, a storage box. It decides what may lie in its slots, and customers and
/// workers know of them while it stands.
class PlaceableAreaController : public Engine::Component {
public:
    PlaceableAreaPropertyData placeableAreaPropertyData;
    /// In the order in which a mannequin is dressed. All slots below, when none were named.
    std::vector<Engine::Ref<PlaceableInteractInfo>> placeableInteractInfoList;
    Engine::Ref<Placeable> placeable;  // of the same object, unless set

    bool Is(PlaceableType type) const { return placeableAreaPropertyData.Is(type); }
    const DisplayRule& Rule() const { return DisplayRule::Of(placeableAreaPropertyData.placeableType); }

    /// Puts the hands' top product into the slot or, for workers, who pass no hands, `product`. What doesn't fit stays
    /// where it is.
    void PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands, ProductsInfo* product);
    /// Why that product can't lie there, as an entry of "VelmoraGeneralTable"; none if it can.
    const char* RefusalOf(const ProductsInfo& product, const PlaceableInteractInfo& slot) const;

    /// Offers the slots to customers and workers, or withdraws them. Storage boxes count only in the storage area.
    void AddPlaceableAreasList();
    void DeletePlaceableAreaFromList();
    /// It counts again once it has come to rest.
    void OnStorageBoxThrow();

    /// A dress needs all of the body.
    bool FullBodyChecker() const;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    Engine::Sequence OfferSlots();

    Engine::SequenceHandle storageBoxAddDelay;
};

}  // namespace Velmora::Game
