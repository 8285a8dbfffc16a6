#pragma once

#include "engine/navigation/Navigation.h"
#include "store/Game/Office/Workers/WorkerBase.h"

namespace Velmora::Game {

class ProductsInfo;

/// The stocker: fills the displays from the storage room, and picks up products from the floor.
class AisleWorker : public WorkerBase {
public:
    void OnDestroy() override;

protected:
    Engine::Sequence NextTask() override;
    bool IsTargetGone() const override;

private:
    Engine::Sequence PickUp(std::string product);
    Engine::Sequence OnTheFloorProductMoveCompleted(std::string product);
    Engine::Sequence GoStorageBoxForItemTake(std::string product, Place box);
    Engine::Sequence MoveStorageBoxCompleted(std::string product, Place box);

    /// Finds a product that a display lacks, and that is in the storage room.
    bool TryFindHalfEmptyShelf(std::string& productSpecialID) const;
    /// Despite its name, counts only products on the floor: customers may still want clothes on hangers.
    static int ItemCountInGroundAndFittingRooms();
    /// Whether another worker is collecting products from the floor.
    bool AnyWorkerCollectGroundItems() const;
    /// Returns a kind that has a place somewhere; empty if there is nothing to do, or if somebody else is doing it.
    std::string ScanProductsOnTheGroundAndGoForCollect();
    /// The nearest first.
    std::vector<ProductsInfo*> OnFloor(const std::string& product) const;
    /// Whether he can get to one of them; if so, `aisleWorkerTarget` is put there.
    bool GoAndTakeInGroundProduct(const std::string& product);
    bool StandBefore(const ProductsInfo& product);
    bool IsInReach(const ProductsInfo& product) const;
    std::string WhyIdle() const;

    Engine::Ref<const ProductsInfo> selectedOnTheGroundProduct;
    Engine::Ref<Engine::SceneObject> aisleWorkerTarget;  // where he stands to pick it up
    Engine::NavPath way;
};

}  // namespace Velmora::Game
