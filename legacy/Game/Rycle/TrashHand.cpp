/*
 * Shows a newly taken piece in the hand, keeps the key's text in step with the view and turns a
 * finger's tap into BeginWork, which gives the piece to a bin in view or else drops it.
 */
#include "legacy/Game/Rycle/TrashHand.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Pointing.h"
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

CheckHouseTrashStatus* TrashHand::BinInView() const {
    constexpr float Reach = 2.5f;
    const auto met = SurfaceInView(Reach);
    auto* bin = met ? met->object->GetInChildren<CheckHouseTrashStatus>() : nullptr;
    // Only a bin directly below the object that was hit counts, not one deeper in its hierarchy.
    return bin && bin->Owner().Parent() == met->object ? bin : nullptr;
}

void TrashHand::BeginWork() {
    if (!Trash::Held) return;
    if (auto* bin = BinInView()) bin->Take(*Trash::Held);
    else Trash::Held->Drop();
}

/// A finger's tap drops it as well, unless it turns the view or presses a button. The mouse has the key for that.
void TrashHand::OnFrame() {
    constexpr float Quick = 0.25f, Still = 12;
    // Trash::OnInteract leaves the piece inactive and ShowIn activates it, so this happens once
    // for each pickup.
    if (Trash::Held && !Trash::Held->Owner().ActiveSelf()) Trash::Held->ShowIn(*fist);
    useText = BinInView() ? binText : dropText;
    const auto& pointer = Engine::Input::MainPointer();
    if (pointer.wentDown) {
        const bool isFinger = pointer.id > 0;
        // The value -1 marks a press that can't become a tap.
        pressedAt = isFinger && Engine::Pointing::IsAtWorld(pointer) ? Engine::Time::UnscaledNow() : -1;
        pressedPlace = pointer.position;
    }
    if (!pointer.wentUp || pressedAt < 0) return;
    // A press of 0.2 s that moved by 10 is a tap; 0.3 s or a move of 15 is too much.
    const bool isTap =
        Engine::Time::UnscaledNow() - pressedAt < Quick && glm::distance(pointer.position, pressedPlace) < Still;
    pressedAt = -1;
    if (isTap) BeginWork();
}

}  // namespace Hollwick
