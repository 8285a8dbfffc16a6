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

/// Somebody who works in the shop all day: he does one task after the other, each to its end, and rests in between. His
/// trade decides what the next task is; see AisleWorker and StorageWorker. The player can send him to rest, or back.
class WorkerBase : public Trekmont::Interactable, public Trekmont::IPasserBy {
public:
    // Whoever hires him sets these before Setup.
    const Data::WorkerData* workerData = nullptr;
    std::shared_ptr<Managers::WorkerSaveData> saveData;  // with his fatigue
    std::vector<Engine::Ref<CustomerPoint>> IdlePoints;
    Engine::Ref<Engine::SceneObject> ThrowProductsPoint;  // for what fits nowhere

    Engine::Ref<UI::CustomerSpeechBubble> customerSpeechBubble;

    void Setup();
    /// Leaves his work as it is, and decides anew what to do.
    void UpdateMovementStatus();
    /// For who stands idle for want of something, which may be there by now. He says what is still missing.
    void LookRound();
    /// He is dismissed; what he carries stays here.
    void Destroy();

    AisleWalkStatus LastWalkStatus() const { return lastWalkStatus; }
    bool IsSentToRest() const { return sentToRest; }
    bool PassesBy() const override;
    /// Where he is going; none while he stands.
    const Engine::SceneObject* Target() const;
    CarryProductToShelfData& CarryProductsData() const;
    /// The product that he fills displays with, so that nobody else does. Empty while he does something else.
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

    /// What to do now. It is asked again when that is done.
    virtual Engine::Sequence NextTask() = 0;

    // --- tasks --------------------------------------------------------------------------------------------------
    /// Puts as much as fits of what he carries into the slot.
    Engine::Sequence GoToPlaceableAreaForItemGive(Place place);
    /// Nobody has a use for what he carries.
    Engine::Sequence GoToProductThrowPoint();
    /// On a chair, if there is one. `why` is what keeps him from working, an entry of "General2".
    Engine::Sequence GoToIdlePoint(std::string why = {});

    // --- parts of tasks -----------------------------------------------------------------------------------------
    /// Over when he is there, or when there is no use in going on. Should the place have moved, or be gone, or the slot
    /// that he goes there for, he stands puzzled for a moment.
    Engine::Sequence Go(AisleWalkStatus newWalkStatus, Engine::Ref<const Engine::SceneObject> place,
                        Engine::Ref<const PlaceableInteractInfo> slot = nullptr);
    /// What he is on his way for isn't there any more.
    virtual bool GoesInVain() const { return false; }
    bool IsAt(const Engine::Ref<const Engine::SceneObject>& place) const;
    /// Away from under his hands, or before he came.
    bool PlaceableAreaMoved(const Place& place) const;
    void Say(const std::string& entry) const;
    /// Where his ways begin: himself, or the place beside his chair.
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
    /// Gives where he has to go to sit down on it; none when there is no chair for him.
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
    std::string complaint;                                  // what keeps him from working; empty as long as he works
    Engine::Ref<CustomerPoint> lastIdlePoint;               // kept free for him
    Engine::Ref<WorkerChairController> workerChair;         // likewise
    Engine::Ref<const Engine::SceneObject> besideTheChair;  // while he sits: where he gets up to
};

}  // namespace Velmora::Game
