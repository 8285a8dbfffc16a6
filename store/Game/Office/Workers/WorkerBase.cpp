/*
 * Runs a worker's day as one endless sequence, Work, which awaits the NextTask of the derived
 * class again and again. Setup starts it once the level has loaded. An order from the player, a
 * way that opens up or a look at a complaining worker stops it and starts it anew, so a task can
 * end at any co_await. What has to outlast that is kept in members: his load, his chair or idle
 * point, and the point beside the chair. Go gives up the resting place before walking; Walk alone
 * keeps it.
 */
#include "store/Game/Office/Workers/WorkerBase.h"

#include <algorithm>
#include <utility>

#include "engine/animation/Animator.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/CustomerPoint.h"
#include "store/Game/Office/Workers/SlotInUse.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/Office/Workers/WorkerSaveData.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

namespace Velmora::Game {

using Engine::Ref;
using Engine::SceneObject;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Tween;
using enum AisleWalkStatus;

namespace {

// Shared by the tweens and the wait in Slide, so that the wait lasts as long as the movement.
constexpr float SittingDown = 0.3f;  // seconds

}  // namespace

// --- his day ----------------------------------------------------------------------------------------------------

void WorkerBase::OnWake() {
    walker = Owner().Get<Trekmont::Walker>();
    animator = Owner().Get<Engine::Animator>();
    carryProductsData = Owner().Get<CarryProductToShelfData>();
    walker->goesOnByItself = false;
    walker->squaredReach = 2;
    walker->OnCutOff.Add(this, [this] {
        Say("NoWay");
        walker->WaitForAvaibleWay(nullptr);  // doesn't wait for this way, as there may be other things to do
    });
    // A way that opens up breaks off whatever he is doing, even a rest, and the next task is
    // chosen anew.
    walker->OnWayFree.Add(this, &WorkerBase::UpdateMovementStatus);
}

void WorkerBase::OnEnable() {
    VelmoraController::Instance->AddSpawnedWorker(*this);
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::OnNextDayStarted, [this] {
        constexpr float Morning = 0.75f;
        if (!saveData) return;
        // Set rather than added: a worker who has rested up to 1 also starts the day at 0.75.
        saveData->fatigue = Morning;
        saveData->isTodayPaid = false;
    });
}

void WorkerBase::OnDisable() {
    Interactable::OnDisable();
    // Unlike in OnEnable, the controller may already be gone here.
    if (VelmoraController::Instance) VelmoraController::Instance->RemoveSpawnedWorker(*this);
}

void WorkerBase::OnStart() {
    Interactable::OnStart();
    RefreshText();
}

void WorkerBase::Setup() {
    // Restored before the work starts, so that the first task already obeys the order.
    if (saveData) sentToRest = saveData->isSentToRest;
    StartSequence(Begin());
}

Sequence WorkerBase::Begin() {
    const auto* levels = Trekmont::LevelManager::Instance();
    if (levels) co_await Engine::While([levels] { return levels->IsLoading(); });
    co_await Seconds(PlaceableAreaController::SettlingTime + 0.5f);  // the boxes aren't counted before that
    UpdateMovementStatus();
}

void WorkerBase::UpdateMovementStatus() {
    // The old sequence has to stop first, or two tasks would steer the same worker.
    StopSequence(work);
    work = StartSequence(Work());
}

Sequence WorkerBase::Work() {
    // A flag, because co_await isn't allowed inside a catch block; the rest after a failure waits
    // for the next round.
    bool hasFailed = false;
    while (true) {
        // StockSearch takes a worker with an id here for one who is filling displays, so an id
        // left from the last task would keep others away from that product.
        targetProductMoveToShelfSpecialID.clear();
        if (std::exchange(hasFailed, false)) co_await GoToIdlePoint();  // and tries again after a rest
        try {
            co_await NextTask();
        } catch (const std::exception& error) {
            Engine::Log::Error(std::string("task: ") + error.what(), this);
            hasFailed = true;
        }
        // Without this pause, a task that ends at once would make the loop spin within a single
        // frame.
        co_await Engine::NextFrame();
    }
}

void WorkerBase::OnFrame() {
    constexpr float Exhausted = 0.75f;
    // Energy 0.4 gives a speed of 0.85; even at 0 he keeps three quarters.
    if (saveData) animator->speed = Engine::Lerp(Exhausted, 1.0f, saveData->fatigue);  // slows his steps, too
}

void WorkerBase::Destroy() {
    StopSequence(work);  // or he might still pick something up
    carryProductsData->Drop();
    Owner().Destroy();
}

// Otherwise his chair or idle point would stay taken with nobody there.
void WorkerBase::OnDestroy() { LeaveRestPlace(); }

// While he sits, ways are checked from the point beside the chair, where StandUp will bring him,
// and not from the seat.
const SceneObject& WorkerBase::StartOfWay() const { return besideTheChair ? *besideTheChair : Owner(); }

CarryProductToShelfData& WorkerBase::CarryProductsData() const { return *carryProductsData; }

void WorkerBase::Say(const std::string& entry) const { customerSpeechBubble->ShowMessage({"General2", entry}); }

// --- sent to rest -----------------------------------------------------------------------------------------------

void WorkerBase::OnHoverStart(Trekmont::ICharacter& character) {
    Interactable::OnHoverStart(character);
    LookRound();
}

// Only a worker with a complaint reacts. He looks for work at once instead of waiting out his
// rest, and as the complaint is cleared, he says it again if the reason still holds.
void WorkerBase::LookRound() {
    if (std::exchange(complaint, {}).empty()) return;
    customerSpeechBubble->Hide();
    UpdateMovementStatus();
}

void WorkerBase::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    // Changed before the restart below, so that the new task sees it.
    sentToRest = !sentToRest;
    if (saveData) saveData->isSentToRest = sentToRest;
    UpdateMovementStatus();
    RefreshText();
    DisableActiveInteractable();
}

bool WorkerBase::PassesBy() const { return walker->IsWalking(); }
const SceneObject* WorkerBase::Target() const { return walker->Target(); }

void WorkerBase::RefreshText() { SetInteractionText({"General2", sentToRest ? "Work" : "Rest"}); }

// --- tasks ------------------------------------------------------------------------------------------------------

Sequence WorkerBase::GoToPlaceableAreaForItemGive(Place place) {
    co_await Go(GoToShelf, place.point, place.slot);
    // Go also returns when the walk was given up, so arrival has to be checked here.
    if (!PlaceableAreaMoved(place)) co_await MoveShelfComplete(place);
}

Sequence WorkerBase::MoveShelfComplete(Place place) {
    // Lives in the coroutine's frame, so the slot is released however the loop ends, and also when
    // a stopped sequence is destroyed.
    const SlotInUse inUse(place.slot);
    // Checked again after each pause, in which the shelf may have been moved or removed.
    while (!PlaceableAreaMoved(place) && !carryProductsData->IsEmpty()) {
        // A result here means a refusal. What's left stays in his hands for the next task.
        if (place.slot->placeableAreaController->Take(*carryProductsData->Top(), *place.slot))
            break;  // it doesn't fit any more
        carryProductsData->ReachOut(place.slot->takeItemAnimType);
        co_await Seconds(0.7f);
    }
}

Sequence WorkerBase::GoToProductThrowPoint() {
    co_await Go(ProductThrowPoint, ThrowProductsPoint);
    // Arrival isn't checked, unlike at a shelf: his hands are emptied even if the walk ended
    // early.
    co_await MoveThrowPointCompleted();
}

Sequence WorkerBase::MoveThrowPointCompleted() {
    Say("AisleWorkerMessage");
    while (!carryProductsData->IsEmpty()) {
        carryProductsData->ThrowProducts();
        co_await Seconds(0.2f);
    }
    co_await Seconds(2);
}

Sequence WorkerBase::GoToIdlePoint(std::string why) {
    // The same reason twice in a row is said only once. It's forgotten when he sets out on a task
    // or the player looks at him.
    if (!why.empty() && why != complaint) Say(why);
    complaint = why;
    if (!IsSitting()) co_await FindRestPlace();
    co_await WaitOnIdlePoint();
}

Sequence WorkerBase::WaitOnIdlePoint() {
    // Waits at least once. Then he looks for work again, unless he was sent to rest; meanwhile he
    // keeps his place.
    do {
        co_await Engine::RealSeconds(Engine::Random::Range(8.0f, 15.0f));
    } while (sentToRest);
}

// --- on the way -------------------------------------------------------------------------------------------------

Sequence WorkerBase::Go(AisleWalkStatus newWalkStatus, Ref<const SceneObject> place,
                        Ref<const PlaceableInteractInfo> slot) {
    // Only tasks come through here. Ways to a resting place use Walk directly, so the complaint
    // stays up and the reserved chair isn't given back.
    if (!std::exchange(complaint, {}).empty()) customerSpeechBubble->Hide();
    LeaveRestPlace();
    co_await Walk(newWalkStatus, place, slot);
}

Sequence WorkerBase::Walk(AisleWalkStatus newWalkStatus, Ref<const SceneObject> place,
                          Ref<const PlaceableInteractInfo> slot) {
    lastWalkStatus = newWalkStatus;
    // Works even though Go has already given up the chair, since StandUp needs only
    // besideTheChair, which LeaveRestPlace doesn't touch.
    co_await StandUp();
    if (!place) co_return;
    constexpr float Moved = 0.5f, Puzzled = 2;
    const auto arrived = walker->GoTo(place.Get()).condition;
    // Compares with where the place was at the start: a shift of 0.3 is ignored, one of 0.6 ends
    // the walk. hasSlot tells a slot that has vanished since from a walk that never had one.
    const auto isLost = [place, slot, where = place->Position(), hasSlot = static_cast<bool>(slot)] {
        return !place || glm::distance(place->Position(), where) > Moved ||
               (hasSlot && !(slot && slot->IsReachedFrom(*place)));
    };
    const auto isOver = [this, arrived, isLost] { return isLost() || IsTargetGone() || arrived(); };
    // Ends on arrival, but also when the goal is lost, and doesn't tell the caller which. Callers
    // that care ask IsAt afterwards.
    co_await Engine::Until(isOver);
    walker->Stop();
    if (isLost()) co_await Seconds(Puzzled);
}

bool WorkerBase::IsAt(const Ref<const SceneObject>& place) const { return place && walker->IsAt(*place); }

bool WorkerBase::PlaceableAreaMoved(const Place& place) const {
    // Also true if he never arrived. IsAt comes first because it rules out an empty point before
    // that is dereferenced.
    return !IsAt(place.point) || !place.slot || !place.slot->IsReachedFrom(*place.point);
}

// --- resting ----------------------------------------------------------------------------------------------------

bool WorkerBase::IsSitting() const { return workerChair && animator->GetBool("Sit"); }

Sequence WorkerBase::FindRestPlace() {
    // GoToIdlePoint doesn't call this while he sits, so a chair held here is only reserved. Giving
    // it back lets ReserveChair choose it again.
    if (workerChair) LeaveRestPlace();  // he was called away before he could sit down
    if (const Ref<const SceneObject> beside = ReserveChair()) {
        co_await Walk(WorkerChair, beside);
        // If he didn't get there, the chair stays reserved until the next search or task.
        if (IsAt(beside)) co_await GoToWorkerSitPointCompleted(beside);
        co_return;
    }
    // Comes after the search for a chair, so a standing worker moves to one as soon as he can have
    // it.
    if (lastIdlePoint && IsAt(lastIdlePoint->Owner())) co_return;
    LeaveRestPlace();
    if (IdlePoints.empty()) co_return;
    const auto free = std::ranges::find_if(IdlePoints, [&](const auto& point) {
        return !point->IsFull() && VelmoraController::Instance->PointWalkable(StartOfWay(), point->Owner());
    });
    // If none is free and reachable, he joins the others at the first point. The check below keeps
    // him from replacing the worker registered there.
    lastIdlePoint = free == IdlePoints.end() ? IdlePoints.front() : *free;
    if (!lastIdlePoint->IsFull()) lastIdlePoint->worker = this;
    co_await Walk(IdlePoint_Rest, &lastIdlePoint->Owner());
}

const SceneObject* WorkerBase::ReserveChair() {
    auto& shop = *VelmoraController::Instance;
    for (const auto& chair : shop.workerChairList) {
        if (!chair || chair->HasWorker()) continue;
        for (const auto& point : chair->walkPoint) {
            const bool isInNextRoom = ExtensionMethods::IsBehindWall(chair->Owner(), *point);
            if (isInNextRoom || !shop.PointWalkable(StartOfWay(), *point)) continue;
            // Must come before the new chair is stored, as it clears workerChair. The chair is
            // marked as taken before he walks, so no other worker heads for it.
            LeaveRestPlace();
            workerChair = chair;
            chair->SetHasWorker(true);
            return point.Get();
        }
    }
    return nullptr;
}

Sequence WorkerBase::GoToWorkerSitPointCompleted(Ref<const SceneObject> beside) {
    animator->SetBool("Sit", true);
    besideTheChair = beside;
    // Not awaited, but as long as the Slide below. The shared id lets StandUp cancel both tweens.
    Tween::Rotate(Owner(), workerChair->sitPoint->Rotation(), SittingDown).SetId(Owner().InstanceId());
    co_await Slide(workerChair->sitPoint->Position());
}

Sequence WorkerBase::StandUp() {
    if (!animator->GetBool("Sit")) co_return;
    animator->SetBool("Sit", false);
    Tween::Kill(Tween::Id(Owner().InstanceId()));  // he may still be sitting down
    // Cleared as he gets up, so from here on ways start at his own position again.
    const auto beside = std::exchange(besideTheChair, nullptr);
    if (beside) co_await Slide(beside->Position());
}

Sequence WorkerBase::Slide(Engine::Vec3 place) {
    Tween::Move(Owner(), place, SittingDown).SetId(Owner().InstanceId());
    co_await Seconds(SittingDown);
}

void WorkerBase::LeaveRestPlace() {
    if (workerChair) workerChair->SetHasWorker(false);
    // He may be standing at a point that is registered to another worker, whose claim must stay.
    // With nothing held, the whole method changes nothing.
    if (lastIdlePoint && lastIdlePoint->worker == this) lastIdlePoint->worker = nullptr;
    workerChair = nullptr;
    lastIdlePoint = nullptr;
}

}  // namespace Velmora::Game
