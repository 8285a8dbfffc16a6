#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/Interaction/IPasserBy.h"
#include "framework/Interaction/Interactable.h"
#include "store/Game/Office/Workers/AisleWalkStatus.h"
#include "store/Game/Office/Workers/StockSearch.h"

namespace Engine {
class Animator;
}
namespace Trekmont {
class Walker;
}
namespace Velmora::Data {
struct WorkerData;
}
namespace Velmora::UI {
class CustomerSpeechBubble;
}

namespace Velmora::Game {

class CustomerPoint;
class WorkerChairController;
class CarryProductToShelfData;
namespace Managers {
class WorkerSaveData;
}

/// Somebody who works in the shop all day: he finishes one task after the other, and rests in between. Derived classes
/// choose his tasks; see AisleWorker and StorageWorker. The player can send him to rest, or back to work.
class WorkerBase : public Trekmont::Interactable, public Trekmont::IPasserBy {
public:
    // Set these before Setup.
    const Data::WorkerData* workerData = nullptr;
    std::shared_ptr<Managers::WorkerSaveData> saveData;  // holds his fatigue
    std::vector<Engine::Ref<CustomerPoint>> IdlePoints;
    Engine::Ref<Engine::SceneObject> ThrowProductsPoint;  // for products that fit nowhere

    Engine::Ref<UI::CustomerSpeechBubble> customerSpeechBubble;

    void Setup();
    /// Stops his work, and decides anew what to do.
    void UpdateMovementStatus();
    /// Makes a worker who is idle for lack of something check again. If it is still missing, he says so.
    void LookRound();
    /// He is dismissed; the products he carries stay here.
    void Destroy();

    AisleWalkStatus LastWalkStatus() const { return lastWalkStatus; }
    bool IsSentToRest() const { return sentToRest; }
    bool PassesBy() const override;
    /// Where he is going; none while he isn't walking.
    const Engine::SceneObject* Target() const;
    CarryProductToShelfData& CarryProductsData() const;
    /// The product that he is putting on displays, so that nobody else does. Empty during other tasks.
    const std::string& TargetProductMoveToShelfSpecialID() const { return targetProductMoveToShelfSpecialID; }

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnDisable() override;
    void OnDestroy() override;

protected:
    using Place = StockSearch::Place;

    /// Chooses what to do now. It is called again when that is done.
    virtual Engine::Sequence NextTask() = 0;

    // --- tasks --------------------------------------------------------------------------------------------------
    /// Puts as many of the products he carries into the slot as fit.
    Engine::Sequence GoToPlaceableAreaForItemGive(Place place);
    /// Throws away what he carries, as there is no place for it.
    Engine::Sequence GoToProductThrowPoint();
    /// Rests on a chair, if there is one. `why` is the reason why he can't work, an entry of "General2".
    Engine::Sequence GoToIdlePoint(std::string why = {});

    // --- parts of tasks -----------------------------------------------------------------------------------------
    /// Ends when he arrives, or when there is no point in going on. If the place or the slot has moved or disappeared,
    /// he stops, puzzled, for a moment.
    Engine::Sequence Go(AisleWalkStatus newWalkStatus, Engine::Ref<const Engine::SceneObject> place,
                        Engine::Ref<const PlaceableInteractInfo> slot = nullptr);
    /// The thing he is on his way to isn't there any more.
    virtual bool IsTargetGone() const { return false; }
    bool IsAt(const Engine::Ref<const Engine::SceneObject>& place) const;
    /// While he was using it, or before he arrived.
    bool PlaceableAreaMoved(const Place& place) const;
    void Say(const std::string& entry) const;
    /// Where to search for ways from: himself, or the place beside his chair.
    const Engine::SceneObject& StartOfWay() const;
    StockSearch Search() const { return StockSearch(StartOfWay()); }

    std::string targetProductMoveToShelfSpecialID;

private:
    Engine::Sequence Begin();
    Engine::Sequence Work();
    void RefreshText();
    Engine::Sequence MoveShelfComplete(Place place);
    Engine::Sequence MoveThrowPointCompleted();
    Engine::Sequence WaitOnIdlePoint();
    Engine::Sequence Walk(AisleWalkStatus newWalkStatus, Engine::Ref<const Engine::SceneObject> place,
                          Engine::Ref<const PlaceableInteractInfo> slot = nullptr);
    bool IsSitting() const;
    Engine::Sequence FindRestPlace();
    /// Returns where he has to go to sit down on it; none if no chair is free.
    const Engine::SceneObject* ReserveChair();
    Engine::Sequence GoToWorkerSitPointCompleted(Engine::Ref<const Engine::SceneObject> beside);
    Engine::Sequence StandUp();
    Engine::Sequence Slide(Engine::Vec3 place);
    void LeaveRestPlace();

    Engine::Ref<Trekmont::Walker> walker;
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<CarryProductToShelfData> carryProductsData;
    Engine::SequenceHandle work;
    AisleWalkStatus lastWalkStatus = AisleWalkStatus::None;
    bool sentToRest = false;
    std::string complaint;                                  // why he can't work; empty while he works
    Engine::Ref<CustomerPoint> lastIdlePoint;               // reserved for him
    Engine::Ref<WorkerChairController> workerChair;         // likewise
    Engine::Ref<const Engine::SceneObject> besideTheChair;  // where he gets up to, while he sits
};

}  // namespace Velmora::Game
