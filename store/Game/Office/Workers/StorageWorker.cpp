#include "store/Game/Office/Workers/StorageWorker.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Ref;
using Engine::SceneObject;
using Engine::Sequence;

Sequence StorageWorker::NextTask() {
    const auto carried = CarryProductsData().GetLastProductSpecialId();
    if (carried.empty() && IsSentToRest()) return GoToIdlePoint();
    Ref<SceneObject> point;
    if (const auto delivery = FindCargoBox(point)) return Unpack(delivery, point);
    if (carried.empty()) return GoToIdlePoint(WhyIdle());
    if (const auto box = Search().FindEmptyStorageBox(carried)) return GoToPlaceableAreaForItemGive(box);
    return GoToProductThrowPoint();
}

StorageWorker::Delivery StorageWorker::FindCargoBox(Ref<SceneObject>& point) const {
    auto& shop = *VelmoraController::Instance;
    auto deliveries = shop.productCargoBoxList;
    Engine::Random::Shuffle(deliveries);
    for (const auto& delivery : deliveries) {
        const auto* top = delivery ? delivery->GetProduct() : nullptr;
        if (!top || !CarryProductsData().CanTake(*top) || !Search().FindEmptyStorageBox(top->Product().specialId))
            continue;
        for (const auto& stand : delivery->itemTakePoints) {
            if (!shop.PointWalkable(StartOfWay(), *stand)) continue;
            point = stand;
            return delivery;
        }
    }
    return nullptr;
}

std::string StorageWorker::WhyIdle() const {
    const auto& shop = *VelmoraController::Instance;
    const auto& boxes = shop.storageboxList_InStorageArea;
    if (shop.productCargoBoxList.empty()) return {};
    if (boxes.empty()) return "NoStorageBox";
    const bool hasRoom = std::ranges::any_of(boxes, [](const auto& box) { return box->PlacedProductsCount() == 0; });
    return hasRoom ? "NoWay" : "StorageFull";
}

Sequence StorageWorker::Unpack(Delivery delivery, Ref<SceneObject> point) {
    co_await Go(AisleWalkStatus::CargoBox, point);
    co_await GoCargoBoxCompleted(delivery, point);
}

Sequence StorageWorker::GoCargoBoxCompleted(Delivery delivery, Ref<SceneObject> point) {
    while (delivery && IsAt(point)) {
        const auto* top = delivery->GetProduct();
        if (!top || !CarryProductsData().CanTake(*top)) break;
        CarryProductsData().ReachOut(TakeItemType::Down);
        CarryProductsData().Take(*delivery->TakeProduct_AI());
        co_await Engine::Seconds(0.5f);
    }
}

}  // namespace Velmora::Game
