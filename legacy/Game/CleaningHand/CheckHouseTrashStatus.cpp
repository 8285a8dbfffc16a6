/*
 * Rubbish gets into the bin through the trigger or from the hand, and both ways end in Fill, which
 * gives the top of the heap the mesh of the new piece. SetFull keeps the flag and the visible heap
 * in step; enabling and ShopOpens both reset them to empty.
 */
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Rycle/Trash.h"
#include "legacy/Game/Rycle/WaitAndPrint.h"

namespace Hollwick {

void CheckHouseTrashStatus::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [this] { SetFull(false); });
    SetFull(false);
}

void CheckHouseTrashStatus::OnTriggerEnter(Engine::Collider& other) {
    auto* trash = other.Owner().Get<Trash>();
    if (!trash) return;
    trash->Leave();
    StartSequence(WaitAndPrint(other.Owner(), trash->smokePrefab));
    Fill(*trash);
}

void CheckHouseTrashStatus::Take(Trash& trash) {
    // Set before PutAway, so that a landing can't come before its handler.
    trash.OnLanded.Set(this, [this, &trash] { Fill(trash); });
    trash.PutAway(Owner().Position());
}

/// What fell in last lies on top.
void CheckHouseTrashStatus::Fill(const Trash& trash) {
    if (const auto* look = trash.Owner().GetInChildren<Engine::MeshRenderer>())
        heap->Child(0).Get<Engine::MeshRenderer>()->mesh = look->mesh;
    SetFull(true);
}

void CheckHouseTrashStatus::SetFull(bool value) {
    full = value;
    heap->SetActive(value);
}

}  // namespace Hollwick
