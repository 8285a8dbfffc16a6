/*
 * Chooses the stocker's next job and carries it out in coroutines. NextTask deals with full hands
 * first, then with rest, then with products on the floor, then with displays that lack something;
 * if nothing is left, he idles with a reason. Fetching and picking up only fill his arms, and a
 * later NextTask finds a place for the load. Other workers share the floor and the boxes and time
 * passes during each walk, so goods, slots and free places are checked again on arrival.
 */
#include "store/Game/Office/Workers/AisleWorker.h"

#include <algorithm>
#include <set>
#include <string_view>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/SlotInUse.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Seconds;
using Engine::Sequence;
using Engine::Vec3;

namespace {

constexpr float Reach = 2.6f;  // reaches under furniture and on top of it too

}  // namespace

Sequence AisleWorker::NextTask() {
    // Comes even before rest, so he doesn't go to rest with his arms full. A display is preferred
    // to a storage box, and the throw point is the last resort.
    if (const auto product = CarryProductsData().GetLastProductSpecialId(); !product.empty()) {
        if (const auto display = Search().GetHalfEmptyShelfByProductSpecialID(product)) {
            targetProductMoveToShelfSpecialID = product;
            return GoToPlaceableAreaForItemGive(display);
        }
        if (const auto box = Search().FindEmptyStorageBox(product)) return GoToPlaceableAreaForItemGive(box);
        return GoToProductThrowPoint();
    }
    if (IsSentToRest()) return GoToIdlePoint();
    if (auto litter = ScanProductsOnTheGroundAndGoForCollect(); !litter.empty()) return PickUp(std::move(litter));
    if (std::string product; TryFindHalfEmptyShelf(product))
        return GoStorageBoxForItemTake(product, Search().HasItemInStorageBoxes(product));
    return GoToIdlePoint(WhyIdle());
}

bool AisleWorker::TryFindHalfEmptyShelf(std::string& productSpecialID) const {
    const auto display = Search().GetHalfEmptyShelf();
    if (display) productSpecialID = display.slot->LastProductSpecialId();
    return static_cast<bool>(display);
}

std::string AisleWorker::WhyIdle() const {
    // Runs after his own searches found nothing, and the first reason that applies wins. The
    // static StockSearch tests aren't tied to him, so stock that they still report means that he
    // has no way to use it.
    if (VelmoraController::Instance->storageboxList_InStorageArea.empty()) return "NoStorageBox";
    if (StockSearch::IsAnythingLeftInStorage()) return "NoWay";
    // Products that somebody else is collecting are no reason to report.
    if (ItemCountInGroundAndFittingRooms() > 0 && !AnyWorkerCollectGroundItems()) {
        const auto hasPlace = [](const auto& product) {
            return product && StockSearch::HasPlaceFor(product->Product().specialId);
        };
        const auto& litter = VelmoraController::Instance->productsListInGrouncd;
        return std::ranges::any_of(litter, hasPlace) ? "NoWay" : "LitterStays";
    }
    if (StockSearch::IsAnythingSoldOut()) return "SoldOut";
    return StockSearch::IsAnyDisplayUnused() ? "UnusedDisplay" : "";
}

// --- from the storage room --------------------------------------------------------------------------------------

Sequence AisleWorker::GoStorageBoxForItemTake(std::string product, Place box) {
    targetProductMoveToShelfSpecialID = product;
    co_await Go(AisleWalkStatus::StorageBox, box.point, box.slot);
    // The box may have been moved while he walked; then he takes nothing and the task ends.
    if (!PlaceableAreaMoved(box)) co_await MoveStorageBoxCompleted(product, box);
}

Sequence AisleWorker::MoveStorageBoxCompleted(std::string product, Place box) {
    // Lives in the coroutine's frame, so it is released however the sequence ends.
    const SlotInUse inUse(box.slot);
    CarryProductsData().ReachOut(box.slot->takeItemAnimType);
    co_await Seconds(1);
    // Asked once, after he has reached out. If 3 are required, he takes at most 3, one every 0.1
    // seconds, and fewer if the box runs out, is moved, or his arms are full.
    int shelfRequiredProductCount = StockSearch::GetRequiredCount(product);
    for (; shelfRequiredProductCount > 0 && !PlaceableAreaMoved(box); --shelfRequiredProductCount) {
        auto* next = box.slot->GetLastProduct(product);
        if (!next || !CarryProductsData().CanTake(*next)) break;
        CarryProductsData().Take(*next);
        co_await Seconds(0.1f);
    }
}

// --- from the floor ---------------------------------------------------------------------------------------------

bool AisleWorker::AnyWorkerCollectGroundItems() const {
    // The last status outlives the walk, so a worker counts as collecting until he is sent
    // elsewhere. He himself is left out, or his own last trip would keep him from the next one.
    return std::ranges::any_of(VelmoraController::Instance->spawnedWorkerList, [this](const auto& worker) {
        const bool collectingGroundItems =
            worker && worker->LastWalkStatus() == AisleWalkStatus::GoGetTheProductOnTheFloor;
        return collectingGroundItems && worker != this;
    });
}

int AisleWorker::ItemCountInGroundAndFittingRooms() {
    return static_cast<int>(VelmoraController::Instance->productsListInGrouncd.size());
}

std::string AisleWorker::ScanProductsOnTheGroundAndGoForCollect() {
    const auto& shop = *VelmoraController::Instance;
    if (ItemCountInGroundAndFittingRooms() == 0 || AnyWorkerCollectGroundItems()) return {};
    // A copy, so that shuffling doesn't reorder the shop's own list.
    auto loose = shop.productsListInGrouncd;
    Engine::Random::Shuffle(loose);
    std::set<std::string_view> asked;
    for (const auto& product : loose) {
        // Tries each kind once: five pieces of one kind and two of another need at most two rounds
        // of searching.
        if (!product || !asked.insert(product->Product().specialId).second) continue;
        const auto& kind = product->Product().specialId;
        // GoAndTakeInGroundProduct comes last because it also selects the product and moves
        // aisleWorkerTarget.
        if ((Search().FindEmptyStorageBox(kind) || Search().HasEmptyShelf(kind)) && GoAndTakeInGroundProduct(kind))
            return kind;
    }
    return {};
}

Sequence AisleWorker::PickUp(std::string kind) {
    // Each round chooses a target anew, as others may have taken products meanwhile. It ends when
    // his arms are full, no place is left for the kind, or he can't get to any piece.
    while (GoAndTakeInGroundProduct(kind)) {
        co_await Go(AisleWalkStatus::GoGetTheProductOnTheFloor, aisleWorkerTarget);
        if (IsAt(aisleWorkerTarget)) co_await OnTheFloorProductMoveCompleted(kind);
    }
}

Sequence AisleWorker::OnTheFloorProductMoveCompleted(std::string kind) {
    CarryProductsData().ReachOut(TakeItemType::Down);
    co_await Seconds(0.7f);  // until he has bent down
    // Takes everything within reach, not just the selected piece. CanTake and HasPlaceFor are
    // asked for each one, since every piece taken makes the pile higher.
    for (auto* product : OnFloor(kind)) {
        if (!IsInReach(*product) || !CarryProductsData().CanTake(*product)) continue;
        if (StockSearch::HasPlaceFor(kind)) CarryProductsData().Take(*product);
    }
    co_await Seconds(0.1f);
}

std::vector<ProductsInfo*> AisleWorker::OnFloor(const std::string& kind) const {
    std::vector<ProductsInfo*> inGroundProductList;
    for (const auto& product : VelmoraController::Instance->productsListInGrouncd)
        if (product && product->Product().specialId == kind) inGroundProductList.push_back(product.Get());
    // By straight distance, not by the length of the way.
    std::ranges::sort(inGroundProductList, {}, [&](const auto* product) {
        return glm::distance(product->Owner().Position(), Owner().Position());
    });
    return inGroundProductList;
}

bool AisleWorker::GoAndTakeInGroundProduct(const std::string& kind) {
    selectedOnTheGroundProduct = nullptr;
    if (!StockSearch::HasPlaceFor(kind)) return false;
    const auto onFloor = OnFloor(kind);
    // StandBefore moves aisleWorkerTarget as it tests, and the search stops at the first success,
    // so the target belongs to the product selected below.
    const auto found = std::ranges::find_if(onFloor, [this](const auto* product) {
        return CarryProductsData().CanTake(*product) && StandBefore(*product);
    });
    if (found == onFloor.end()) return false;
    selectedOnTheGroundProduct = *found;
    return true;
}

/// Somebody else has picked it up.
bool AisleWorker::IsTargetGone() const {
    return LastWalkStatus() == AisleWalkStatus::GoGetTheProductOnTheFloor &&
           !(selectedOnTheGroundProduct && selectedOnTheGroundProduct->AisleWorkerCanCollectThis());
}

bool AisleWorker::StandBefore(const ProductsInfo& product) {
    constexpr float ArmLength = 0.4f;
    const Vec3 here = StartOfWay().Position(), there = product.Owner().Position();
    // Looks for ground at his own height, since the product may lie on top of furniture.
    const auto ground = Engine::Navigation::WayOut({there.x, here.y, there.z});
    if (!ground || !Engine::Navigation::FindPath(here, *ground, way)) return false;
    const auto& corners = way.Corners();
    const Vec3 before = corners.size() > 1 ? corners[corners.size() - 2] : here;
    if (!aisleWorkerTarget) aisleWorkerTarget = Engine::Scenes::Add("where " + Owner().name + " stands");
    // Stops short of the end, back along the last leg: on a way from x = 0 to x = 5 he stands at
    // 4.6.
    aisleWorkerTarget->SetPosition(Engine::MoveTowards(corners.back(), before, ArmLength));
    const Vec3 ahead{there.x - aisleWorkerTarget->Position().x, 0, there.z - aisleWorkerTarget->Position().z};
    // Right above or below the product there is no direction to turn to, so the rotation stays.
    if (Engine::Normalized(ahead) != Vec3(0)) aisleWorkerTarget->SetRotation(Engine::LookRotation(ahead));
    return IsInReach(product);
}

bool AisleWorker::IsInReach(const ProductsInfo& product) const {
    // Height counts too: 0.4 aside and 2.5 up is about 2.53 and within reach, but 0.4 aside and
    // 2.6 up is not. StandBefore must have made the target first.
    return glm::distance(product.Owner().Position(), aisleWorkerTarget->Position()) < Reach;
}

void AisleWorker::OnDestroy() {
    WorkerBase::OnDestroy();
    // StandBefore added this object to the scene separately, so it has to be removed separately.
    if (aisleWorkerTarget) aisleWorkerTarget->Destroy();
}

}  // namespace Velmora::Game
