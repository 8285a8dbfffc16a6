#include "legacy/Game/Rycle/TrashHand.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Pointing.h"
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

void TrashHand::OnEquip() {
    ToolHand::OnEquip();
    if (Trash::Held) Trash::Held->ShowIn(*fist);
}

CheckHouseTrashStatus* TrashHand::BinInView() const {
    constexpr float Reach = 2.5f;
    const auto met = SurfaceInView(Reach);
    auto* bin = met ? met->object->GetInChildren<CheckHouseTrashStatus>() : nullptr;
    return bin && bin->Owner().Parent() == met->object ? bin : nullptr;
}

void TrashHand::BeginWork() {
    if (!Trash::Held) return;
    if (auto* bin = BinInView()) bin->Take(*Trash::Held);
    else Trash::Held->Drop();
}

/// A tap drops it as well, but not a finger that turns the view or presses a button.
void TrashHand::OnFrame() {
    constexpr float Quick = 0.25f, Still = 12;
    useText = BinInView() ? binText : dropText;
    const auto& pointer = Engine::Input::MainPointer();
    if (pointer.wentDown) {
        pressedAt = Engine::Pointing::IsAtWorld(pointer) ? Engine::Time::UnscaledNow() : -1;
        pressedPlace = pointer.position;
    }
    if (!pointer.wentUp || pressedAt < 0) return;
    const bool isTap =
        Engine::Time::UnscaledNow() - pressedAt < Quick && glm::distance(pointer.position, pressedPlace) < Still;
    pressedAt = -1;
    if (isTap) BeginWork();
}

}  // namespace Hollwick
