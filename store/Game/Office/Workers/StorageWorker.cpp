/*
 * Chooses and carries out the storage worker's next task: unpack a delivery while he can take
 * more, otherwise bring his load to a storage box, or throw it away if no box will do. NextTask
 * decides afresh each time from what he carries and what FindCargoBox finds. With empty hands and
 * nothing to unpack he goes idle, and WhyIdle supplies the complaint.
 */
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
    // The order to rest counts only with empty hands; with a load, the choices below go on.
    if (carried.empty() && IsSentToRest()) return GoToIdlePoint();
    Ref<SceneObject> point;
    if (const auto selectedCargoBox = FindCargoBox(point)) return Unpack(selectedCargoBox, point);
    if (carried.empty()) return GoToIdlePoint(WhyIdle());
    if (const auto box = Search().FindEmptyStorageBox(carried)) return GoToPlaceableAreaForItemGive(box);
    return GoToProductThrowPoint();
}

bool StorageWorker::CanUnpack(const Cargo::ProductCargoBox& delivery) const {
    const auto* top = delivery.GetProduct();
    return top && CarryProductsData().CanTake(*top) && StockSearch::GetFreeStorageCount(top->Product().specialId) > 0;
}

StorageWorker::Delivery StorageWorker::FindCargoBox(Ref<SceneObject>& point) const {
    auto& shop = *VelmoraController::Instance;
    // Shuffles a copy, so the shop's list keeps its order.
    auto deliveries = shop.productCargoBoxList;
    Engine::Random::Shuffle(deliveries);
    for (const auto& selectedCargoBox : deliveries) {
        if (!selectedCargoBox || !CanUnpack(*selectedCargoBox)) continue;
        // CanUnpack only counts free places; this makes sure that he can walk to one of them.
        if (!Search().FindEmptyStorageBox(selectedCargoBox->GetProduct()->Product().specialId)) continue;
        auto stands = selectedCargoBox->itemTakePoints;
        shop.PutFreeFirst(stands, StartOfWay());
        for (const auto& stand : stands) {
            if (!shop.PointWalkable(StartOfWay(), *stand)) continue;
            point = stand;
            return selectedCargoBox;
        }
    }
    return nullptr;
}

std::string StorageWorker::WhyIdle() const {
    const auto& shop = *VelmoraController::Instance;
    const auto& deliveries = shop.productCargoBoxList;
    if (deliveries.empty()) return {};
    if (shop.storageboxList_InStorageArea.empty()) return "NoStorageBox";
    const bool hasRoom = std::ranges::any_of(deliveries, [this](const auto& box) { return box && CanUnpack(*box); });
    // Asked only after FindCargoBox has failed, so if there is room, the way must be what's
    // lacking.
    return hasRoom ? "NoWay" : "StorageFull";
}

Sequence StorageWorker::Unpack(Delivery selectedCargoBox, Ref<SceneObject> point) {
    co_await Go(AisleWalkStatus::CargoBox, point);
    co_await GoCargoBoxCompleted(selectedCargoBox, point);
}

Sequence StorageWorker::GoCargoBoxCompleted(Delivery selectedCargoBox, Ref<SceneObject> point) {
    // Checked again before each product, as the box may go or be moved meanwhile. His own load
    // counts as well: with 3 free places and nobody else bringing any, he stops after 3.
    while (selectedCargoBox && IsAt(point) && CanUnpack(*selectedCargoBox))
        co_await TekeProductWithDelay(selectedCargoBox);
}

Sequence StorageWorker::TekeProductWithDelay(Delivery selectedCargoBox) {
    CarryProductsData().ReachOut(TakeItemType::Down);
    // Relies on CanUnpack having just found a product in the box.
    CarryProductsData().Take(*selectedCargoBox->TakeProduct_AI());
    co_await Engine::Seconds(0.5f);
}

}  // namespace Velmora::Game
