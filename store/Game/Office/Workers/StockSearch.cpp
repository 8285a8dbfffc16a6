/*
 * Answers where a worker can fetch or put products, and how much room is left in the shop. The
 * member searches go through Find, which ranks the fitting slots and takes the first with a point
 * this worker can reach. The static methods only count or test over the lists of
 * VelmoraController, so a yes from them doesn't mean that a particular worker can get there.
 * Nothing is reserved here: results hold only for the moment of the call.
 */
#include "store/Game/Office/Workers/StockSearch.h"

#include <algorithm>
#include <map>
#include <string_view>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game {
namespace {

int FreePlaces(const PlaceableInteractInfo& slot) { return slot.PlaceableAreaCapacity() - slot.PlacedProductsCount(); }

/// Whether it has room for more of the product on its label. That product may no longer suit it: the player can turn
/// the design of a hat into a shirt.
bool IsMissing(PlaceableInteractInfo& slot, const std::string& productSpecialID) {
    // The empty id is ruled out because a slot that never had a product would match it, and the
    // catalogue would then be asked for no product at all.
    if (!slot.HasRoom() || productSpecialID.empty() || slot.LastProductSpecialId() != productSpecialID) return false;
    const auto& catalogue = *ContainerManager::Instance->baseProductsScriptableObjects;
    // WhyNot gives a reason against the product, so no reason means that it fits.
    return !slot.placeableAreaController->WhyNot(*catalogue.GetProductDataBySpecialId(productSpecialID), slot);
}

bool AnyWorkerMovingThisProduct(const std::string& productSpecialID) {
    return std::ranges::any_of(VelmoraController::Instance->spawnedWorkerList, [&](const auto& worker) {
        return worker && worker->TargetProductMoveToShelfSpecialID() == productSpecialID;
    });
}

bool IsStored(const std::string& productSpecialID) {
    return std::ranges::any_of(VelmoraController::Instance->storageboxList_InStorageArea,
                               [&](const auto& box) { return box && box->HasProduct(productSpecialID); });
}

// Slots without a product on their label never count here, since IsMissing turns down an empty id.
template <class Fits>
bool IsAnyMissing(Fits fits) {
    return std::ranges::any_of(VelmoraController::Instance->placeableInteractList, [&](const auto& slot) {
        return slot && IsMissing(*slot, slot->LastProductSpecialId()) && fits(slot->LastProductSpecialId());
    });
}

}  // namespace

template <class Fits, class Rank>
StockSearch::Place StockSearch::Find(const Slots& slots, Fits fits, Rank rank) const {
    std::vector<std::pair<float, PlaceableInteractInfo*>> found;
    for (const auto& slot : slots)
        if (slot && fits(*slot)) found.emplace_back(rank(*slot), slot.Get());
    // Highest rank first. The sort is stable, so slots of equal rank stay in the order of the
    // shop's list.
    std::ranges::stable_sort(found, std::greater(), [](const auto& entry) { return entry.first; });
    // Ways are checked only after sorting, and only until one slot can be reached. A better slot
    // without a way loses to a worse one with a way.
    for (const auto& [order, slot] : found)
        if (auto* point = NearestPoint(*slot)) return {slot, point};
    return {};
}

Engine::SceneObject* StockSearch::NearestPoint(const PlaceableInteractInfo& slot) const {
    // A copy, so that removing and sorting don't change the slot's own points.
    auto points = slot.ItemTakePoints();
    if (std::erase(points, nullptr) > 0) Engine::Log::Error("item take point null", &slot);
    std::ranges::sort(points, {},
                      [&](const auto& point) { return glm::distance(point->Position(), worker.Position()); });
    auto& shop = *VelmoraController::Instance;
    // Has to come after the sort by distance, which would otherwise undo its order.
    shop.PutFreeFirst(points, worker);
    for (const auto& point : points)
        if (shop.CanReach(worker, slot, *point)) return point.Get();
    return nullptr;
}

StockSearch::Place StockSearch::GetHalfEmptyShelfByProductSpecialID(const std::string& productSpecialID) const {
    return Find(
        VelmoraController::Instance->placeableInteractList,
        [&](auto& slot) { return IsMissing(slot, productSpecialID); }, FreePlaces);
}

StockSearch::Place StockSearch::GetHalfEmptyShelf() const {
    return Find(
        VelmoraController::Instance->placeableInteractList,
        [this](auto& slot) {
            // Other workers are considered by product, not by slot: if one is already bringing
            // this product, all displays for it are passed over. The search for a box comes last
            // and also demands that this worker can reach it.
            const auto& productSpecialID = slot.LastProductSpecialId();
            return IsMissing(slot, productSpecialID) && !AnyWorkerMovingThisProduct(productSpecialID) &&
                   HasItemInStorageBoxes(productSpecialID);
        },
        FreePlaces);
}

StockSearch::Place StockSearch::FindEmptyStorageBox(const std::string& productSpecialID) const {
    const auto& boxes = VelmoraController::Instance->storageboxList_InStorageArea;
    // Negative, because Find puts the highest rank first: a box 2 away ranks -2 and beats one 5
    // away at -5.
    const auto near = [this](const auto& box) { return -glm::distance(box.Owner().Position(), worker.Position()); };
    if (auto place = Find(
            boxes, [&](auto& box) { return IsMissing(box, productSpecialID); }, near))
        return place;
    // Reached only if no box labelled with this product has room and a way to it. Any box with
    // nothing in it will do, whatever its label says.
    return Find(
        boxes, [](const auto& box) { return box.PlacedProductsCount() == 0; }, near);
}

StockSearch::Place StockSearch::HasItemInStorageBoxes(const std::string& productSpecialID) const {
    const auto near = [this](const auto& box) { return -glm::distance(box.Owner().Position(), worker.Position()); };
    return Find(
        VelmoraController::Instance->storageboxList_InStorageArea,
        [&](const auto& box) { return box.HasProduct(productSpecialID) != nullptr; }, near);
}

int StockSearch::GetRequiredCount(const std::string& productSpecialID) {
    int missing = 0;
    for (const auto& slot : VelmoraController::Instance->placeableInteractList)
        if (slot && IsMissing(*slot, productSpecialID)) missing += FreePlaces(*slot);
    return missing;
}

// Adds the room in boxes that already hold the product to the room in empty boxes, after taking
// off what workers carry to storage. Other products that overflow their own boxes use up empty
// ones first.
int StockSearch::GetFreeStorageCount(const std::string& productSpecialID) {
    const auto& shop = *VelmoraController::Instance;
    std::map<std::string_view, int> room;  // by product; empty boxes are counted below
    // Places starts at 1 so that the division below also works when no box is empty.
    int emptyBoxes = 0, places = 1;        // places in an empty box
    for (const auto& box : shop.storageboxList_InStorageArea) {
        if (!box) continue;
        if (const auto* top = box->TopProduct()) {
            room[top->Product().specialId] += FreePlaces(*box);
        } else {
            ++emptyBoxes;
            places = box->PlaceableAreaCapacity();
        }
    }
    for (const auto& worker : shop.spawnedWorkerList) {
        // A worker without a target display counts as bringing his load to storage. The whole
        // stack is booked under its top product.
        const bool goesToStorage = worker && worker->TargetProductMoveToShelfSpecialID().empty();
        const auto* carried = goesToStorage ? worker->CarryProductsData().Top() : nullptr;
        if (carried) room[carried->Product().specialId] -= worker->CarryProductsData().stack.Count();
    }
    // Rounds up to whole boxes: with 4 places a box, a product short of 5 places takes (4 - 1 + 5)
    // / 4 = 2 boxes. The requested product is left out, as its own shortfall is subtracted in the
    // sum below.
    for (const auto& [other, left] : room) {
        if (left < 0 && other != productSpecialID) emptyBoxes -= (places - 1 - left) / places;
    }
    // With room at -3 and two empty boxes of 4 places, this gives -3 + 8 = 5. A product not in the
    // map yet starts at 0.
    return room[productSpecialID] + std::max(0, emptyBoxes) * places;
}

bool StockSearch::HasPlaceFor(const std::string& productSpecialID) {
    // Room on displays counts as 0 while any worker is bringing this product, so that the same
    // places aren't promised twice. Storage may still have room then.
    const int onDisplays = AnyWorkerMovingThisProduct(productSpecialID) ? 0 : GetRequiredCount(productSpecialID);
    return onDisplays + GetFreeStorageCount(productSpecialID) > 0;
}

bool StockSearch::IsAnythingSoldOut() {
    return IsAnyMissing([](const auto& productSpecialID) { return !IsStored(productSpecialID); });
}

bool StockSearch::IsAnythingLeftInStorage() {
    return IsAnyMissing([](const auto& productSpecialID) {
        return IsStored(productSpecialID) && !AnyWorkerMovingThisProduct(productSpecialID);
    });
}

// Such displays need their own test, because IsMissing skips them and the two checks above never
// see them.
bool StockSearch::IsAnyDisplayUnused() {
    return std::ranges::any_of(VelmoraController::Instance->placeableInteractList,
                               [](const auto& slot) { return slot && slot->LastProductSpecialId().empty(); });
}

}  // namespace Velmora::Game
