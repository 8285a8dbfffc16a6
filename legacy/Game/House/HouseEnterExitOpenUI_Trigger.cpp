/*
 * Records which house the player is in, in one static field shared by all these triggers, and
 * tells the plot on entry that it is used. Buying the plot's house switches the collider off and
 * on again to bring about a new entry.
 */
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void HouseEnterExitOpenUI_Trigger::OnWake() { ownerSpawnPoint = Owner().GetInParents<HouseOwnerSpawnPoint>(); }

void HouseEnterExitOpenUI_Trigger::OnEnable() {
    WhileEnabled(Velmora::EventManager::PlayerPurchasedHouse, this,
                 &HouseEnterExitOpenUI_Trigger::ActiveDisableTrigger);
}

void HouseEnterExitOpenUI_Trigger::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    entered = ownerSpawnPoint->Owner().Get<HouseDirty>();
    ownerSpawnPoint->OnUsed();
}

void HouseEnterExitOpenUI_Trigger::OnTriggerExit(Engine::Collider& other) {
    const bool isPlayer = other.Owner().Get<Trekmont::Player>() != nullptr;
    // Only the house still recorded is cleared. If he enters house B before leaving A, the field
    // already holds B, and the exit from A must not erase it.
    if (isPlayer && entered == ownerSpawnPoint->Owner().Get<HouseDirty>()) entered = nullptr;
}

void HouseEnterExitOpenUI_Trigger::ActiveDisableTrigger(int houseNo) {
    if (houseNo == ownerSpawnPoint->houseNo) StartSequence(SwitchOffAndOn());
}

Engine::Sequence HouseEnterExitOpenUI_Trigger::SwitchOffAndOn() {
    auto& boxCollider = *Owner().Get<Engine::Collider>();
    boxCollider.SetEnabled(false);
    // The collider stays off for two frames so that the old contact can end before a new one
    // begins.
    co_await Engine::Frames(2);
    boxCollider.SetEnabled(true);
}

}  // namespace Hollwick
