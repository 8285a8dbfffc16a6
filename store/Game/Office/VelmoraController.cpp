/*
 * Keeps lists of the shop's furniture, registers and workers, and finds customers a place among
 * them. The searches shuffle a list, pass over destroyed entries and return the first match that
 * can be reached, or null. Those for shelves and mannequins share FindSlot, which avoids points
 * where others stand or are heading. Those for registers and fitting rooms look at occupancy and
 * note in an info struct why nothing was found. The customer report and the open status are saved
 * here too.
 */
#include "store/Game/Office/VelmoraController.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/Customer/CustomerGetCashierPointInfo.h"
#include "store/Game/Customer/CustomerGetFittingRoomInfo.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora::Game {
namespace {

/// Where people actually stand: something else may be on the point itself.
Engine::Vec3 StandingPlace(const Engine::SceneObject& point) {
    constexpr float Reach = 0.5f;
    // A blocked point counts as the nearest walkable place within half a metre; if there is none,
    // its own position is used.
    return Engine::Navigation::Nearest(point.Position(), Reach).value_or(point.Position());
}

/// Also removes entries that were destroyed without being removed.
template <class T>
void Enter(std::vector<Engine::Ref<T>>& list, T& entry) {
    std::erase(list, nullptr);
    // Entries are compared by address, so adding the same one twice keeps one.
    if (std::ranges::find(list, &entry) == list.end()) list.push_back(entry);
}

template <class T>
void Leave(std::vector<Engine::Ref<T>>& list, T& entry) {
    std::erase(list, &entry);
}

}  // namespace

// A report exists from the start, and LoadMembers replaces it only with one that could be read.
VelmoraController::VelmoraController() : customerReports(std::make_shared<VelmoraReports>()) {}

void VelmoraController::OnWake() {
    Instance = this;
    productsStockCountListHolders = {};
}

bool VelmoraController::IsStorageArea(Engine::Vec3 place) const {
    return std::ranges::any_of(storageAreas, [place](const auto& area) { return area.Contains(place); });
}

void VelmoraController::AddFittingRoom(FittingRoom& room) { Enter(fittingrooms, room); }
void VelmoraController::RemoveFittingRoom(FittingRoom& room) { Leave(fittingrooms, room); }
void VelmoraController::AddCashier(CashierController& cashier) { Enter(cashierList, cashier); }
void VelmoraController::RemoveCashier(CashierController& cashier) { Leave(cashierList, cashier); }
void VelmoraController::AddPlaceableArea(PlaceableInteractInfo& slot) { Enter(placeableInteractList, slot); }
void VelmoraController::RemovePlaceableArea(PlaceableInteractInfo& slot) { Leave(placeableInteractList, slot); }
void VelmoraController::AddMannequinPlaceableArea(PlaceableInteractInfo& slot) {
    Enter(mannequinPlaceableInteractList, slot);
}
void VelmoraController::RemoveMannequinPlaceableArea(PlaceableInteractInfo& slot) {
    Leave(mannequinPlaceableInteractList, slot);
}
void VelmoraController::AddStorageBoxPlaceableArea(PlaceableInteractInfo& slot) {
    // The slot is listed before the workers look round, so that they can find it.
    Enter(storageboxList_InStorageArea, slot);
    for (const auto& worker : spawnedWorkerList)
        if (worker) worker->LookRound();
}
void VelmoraController::RemoveStorageBoxPlaceableArea(PlaceableInteractInfo& slot) {
    Leave(storageboxList_InStorageArea, slot);
}
void VelmoraController::AddWorkerChair(WorkerChairController& chair) { Enter(workerChairList, chair); }
void VelmoraController::RemoveWorkerChair(WorkerChairController& chair) { Leave(workerChairList, chair); }
void VelmoraController::AddSpawnedWorker(WorkerBase& worker) { Enter(spawnedWorkerList, worker); }
void VelmoraController::RemoveSpawnedWorker(WorkerBase& worker) { Leave(spawnedWorkerList, worker); }

bool VelmoraController::PointWalkable(Person& customer, const Engine::SceneObject& point) {
    return ExtensionMethods::NavmeshPathCompleted(customer, point, path);
}

bool VelmoraController::CanReach(Person& person, const PlaceableInteractInfo& slot, const Engine::SceneObject& point) {
    return !ExtensionMethods::IsBehindWall(slot.Owner(), point) && PointWalkable(person, point);
}

// Returns a test on a snapshot: the places are gathered now and moved into the lambda, so people
// who move later aren't noticed. Each search needs a new one.
std::function<bool(const Engine::SceneObject&)> VelmoraController::IsTaken(Person& person) const {
    std::vector<Engine::Vec3> places;
    const auto add = [&](const auto& others) {
        for (const auto& other : others) {
            if (!other || &other->Owner() == &person) continue;
            // Someone on the way counts at their goal, not where they are now, so a point is taken
            // as soon as somebody heads for it.
            const auto* goal = other->Target();
            places.push_back(StandingPlace(goal ? *goal : other->Owner()));
        }
    };
    if (customerShopSpawner) add(customerShopSpawner->SpawnedCustomerList());
    add(spawnedWorkerList);
    return [places = std::move(places)](const auto& point) {
        constexpr float Shoulders = 0.52f;
        const auto stand = StandingPlace(point);
        // Both sides have gone through StandingPlace, so like is compared with like. At 0.4 metres
        // apart the point is taken, at 0.6 it is free.
        return std::ranges::any_of(places, [stand](auto place) { return glm::distance(place, stand) < Shoulders; });
    };
}

void VelmoraController::PutFreeFirst(std::vector<Point>& points, Person& person) const {
    std::ranges::stable_partition(points, [isTaken = IsTaken(person)](const auto& point) { return !isTaken(*point); });
}

template <class Fits>
PlaceableInteractInfo* VelmoraController::FindSlot(Slots& slots, Person& customer, Point& currentItemTakePoint,
                                                   Fits fits, bool mayShare) {
    // Shuffles the controller's own list in place, so other code can't rely on its order.
    Engine::Random::Shuffle(slots);
    const auto isTaken = IsTaken(customer);
    // The first round accepts only free points, over all slots; the second, run only if sharing is
    // allowed, accepts only taken ones. So a free point at the last slot wins over a taken one at
    // the first.
    for (const bool mustShare : {false, true}) {
        if (mustShare && !mayShare) break;
        for (const auto& slot : slots) {
            if (!slot || !fits(*slot)) continue;
            // A copy, so removing null points and shuffling leave the slot's own list alone.
            auto points = slot->ItemTakePoints();
            if (std::erase(points, nullptr) > 0) Engine::Log::Error("item take point null", slot.Get());
            Engine::Random::Shuffle(points);
            for (const auto& point : points) {
                if (isTaken(*point) != mustShare || !CanReach(customer, *slot, *point)) continue;
                // Written only on success; when null is returned the caller's point is unchanged.
                currentItemTakePoint = point;
                return slot.Get();
            }
        }
    }
    return nullptr;
}

PlaceableInteractInfo* VelmoraController::GetShelfRandom(Person& customer, Point& currentItemTakePoint) {
    return FindSlot(placeableInteractList, customer, currentItemTakePoint, [](const auto&) { return true; });
}

PlaceableInteractInfo* VelmoraController::GetShelfRandom(Person& customer) {
    Point anywhere;
    return GetShelfRandom(customer, anywhere);
}

PlaceableInteractInfo* VelmoraController::GetRandomMannequin(Person& customer, Point& currentItemTakePoint) {
    constexpr bool MayShare = false;
    const auto isDressed = [](const auto& slot) { return slot.PlacedProductsCount() > 0; };
    return FindSlot(mannequinPlaceableInteractList, customer, currentItemTakePoint, isDressed, MayShare);
}

PlaceableInteractInfo* VelmoraController::GetShelfByModelID(const std::string& productSpecialId, Person& customer,
                                                            Point& currentItemTakePoint, bool mayShare) {
    const auto hasIt = [&](const auto& slot) { return slot.HasProduct(productSpecialId) != nullptr; };
    return FindSlot(placeableInteractList, customer, currentItemTakePoint, hasIt, mayShare);
}

FittingRoom* VelmoraController::GetFittingRoom(Person& customer, CustomerGetFittingRoomInfo& fittingRoomInfo) {
    if (!HasFittingRoom()) return nullptr;
    // Clears what an earlier search noted; with no room at all, the info is left as it was.
    fittingRoomInfo = {.hasFittingRoomInScene = true};
    Engine::Random::Shuffle(fittingrooms);
    for (const auto& room : fittingrooms) {
        if (!room) continue;
        // A flag noted for one room stays set even if a later room is returned, so the flags
        // explain a null result and say nothing about a found room.
        if (room->HasCustomer) fittingRoomInfo.hasCustomerInAllFittingRooms = true;
        else if (PointWalkable(customer, room->Owner())) return room.Get();
        else fittingRoomInfo.showPointNotWalkableMessage = true;
    }
    return nullptr;
}

CashierController* VelmoraController::GetCashier(Person& customer, CashierCustomerPoint*& currentCashierCustomerPoint,
                                                 CustomerGetCashierPointInfo& customerGetCashierPointInfo) {
    constexpr float PlayerFirst = 0.2f;
    if (cashierList.empty()) return nullptr;
    // Done before the stable partition, which keeps this random order within each of its two
    // groups.
    Engine::Random::Shuffle(cashierList);
    // Nobody queues at an unstaffed register while the player waits at another.
    std::ranges::stable_partition(cashierList, [](const auto& cashier) { return cashier && cashier->HasPlayer; });
    // About four draws in five exceed 0.2: a draw of 0.7 tries registers with a worker first, 0.1
    // those without. The other kind follows in the second pass.
    const bool workerFirst = Engine::Random::Range(0.0f, 1.0f) > PlayerFirst;
    for (const bool withWorker : {workerFirst, !workerFirst}) {
        const auto isWanted = [withWorker](auto& cashier) { return cashier.HasWorker() == withWorker; };
        auto* found = FindCashier(isWanted, customer, currentCashierCustomerPoint, customerGetCashierPointInfo);
        if (found) return found;
    }
    return nullptr;
}

CashierController* VelmoraController::FindCashier(const std::function<bool(const CashierController&)>& isWanted,
                                                  Person& customer, CashierCustomerPoint*& point,
                                                  CustomerGetCashierPointInfo& info) {
    info = {.hasCashierInScene = true};
    // Registers of the kind not wanted now count as well, since GetCashier looks at them in its
    // other pass.
    bool allTaken = true;
    for (const auto& cashier : cashierList) {
        if (!cashier) continue;
        for (auto& place : cashier->customersPointHolder.customerPoints) {
            if (place.HasCustomer()) continue;
            allTaken = false;
            // The stored flag and the wish come first, so a path is sought only for a place that
            // could be chosen.
            if (!place.pointWalkable || !isWanted(*cashier)) continue;
            if (!PointWalkable(customer, *place.pointTransform)) break;  // behind a gap, nobody would ever move up
            point = &place;
            return cashier.Get();
        }
    }
    (allTaken ? info.hasCustomerInAllCashierPoints : info.showPointNotWalkableMessage) = true;
    return nullptr;
}

Engine::ValueList VelmoraController::SaveMembers() {
    constexpr int NobodyIsLost = 0;
    // The 0 fills the place where old saves keep their lost customers, so LoadMembers subtracts
    // nothing.
    return {std::static_pointer_cast<Engine::Record>(customerReports), NobodyIsLost,
            marketOpenStatus == MarketOpenStatus::Open};
}

void VelmoraController::LoadMembers(const Engine::ValueList& members) {
    // Saves with fewer than three values hold no status and count as open. It is set before the
    // report is read, so an unreadable report doesn't lose it.
    const bool isOpen = members.size() < 3 || members[2].As<bool>();
    marketOpenStatus = isOpen ? MarketOpenStatus::Open : MarketOpenStatus::Close;
    auto reports = members.at(0).AsRecord<VelmoraReports>();
    if (!reports) return Engine::Log::Error("the saved report can't be read; counting begins anew", this);
    customerReports = std::move(reports);
    customerReports->FillBook();
    if (members.size() < 2) return;
    // Old saves have no customers: don't count those who were in the shop.
    const int gone = members[1].As<int>();
    // With 40 counted and 3 lost, both totals drop by 3, the first to 37.
    customerReports->totalCustomerCount -= gone;
    customerReports->totalCustomerCount_All -= gone;
}

}  // namespace Velmora::Game
