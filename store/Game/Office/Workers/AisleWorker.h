#pragma once

#include "engine/navigation/Navigation.h"
#include "store/Game/Office/Workers/WorkerBase.h"

namespace Velmora::Game {

class ProductsInfo;

/// The stocker: keeps the displays filled from the storage room, and picks up what lies on the floor.
class AisleWorker : public WorkerBase {
public:
    void OnDestroy() override;

protected:
    Engine::Sequence NextTask() override;
    bool GoesInVain() const override;

private:
    Engine::Sequence PickUp(std::string product);
    Engine::Sequence OnTheFloorProductMoveCompleted(std::string product);
    Engine::Sequence GoStorageBoxForItemTake(std::string product, Place box);
    Engine::Sequence MoveStorageBoxCompleted(std::string product, Place box);

    /// What a display is out of, and the storage room has.
    bool TryFindHalfEmptyShelf(std::string& productSpecialID) const;
    /// In spite of its name, only what lies on the floor: customers' clothes on hangers may still be wanted.
    static int ItemCountInGroundAndFittingRooms();
    /// Another one than he.
    bool AnyWorkerCollectGroundItems() const;
    /// Of a kind that has a place somewhere; empty when there is nothing to do, or somebody else does it.
    std::string ScanProductsOnTheGroundAndGoForCollect();
    /// The nearest first.
    std::vector<ProductsInfo*> OnFloor(const std::string& product) const;
    /// Whether he can get to one of them; then `aisleWorkerTarget` is there.
    bool GoAndTakeInGroundProduct(const std::string& product);
    bool StandBefore(const ProductsInfo& product);
    bool IsInReach(const ProductsInfo& product) const;
    std::string WhyIdle() const;

    Engine::Ref<const ProductsInfo> selectedOnTheGroundProduct;
    Engine::Ref<Engine::SceneObject> aisleWorkerTarget;  // stands before it
    Engine::NavPath way;
};

}  // namespace Velmora::Game
