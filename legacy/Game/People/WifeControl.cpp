#include "legacy/Game/People/WifeControl.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Hotel/RoomTrigger.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/People/Wife.h"
#include "legacy/Game/People/WifeNavmesh.h"
#include "legacy/Game/Player/WifeSpawner.h"
#include "legacy/Utility/ExtensionMethods.h"

namespace Hollwick {

/// The partner rides along in the player's car.
void WifeControl::OnWake() {
    navmesh = Owner().Get<WifeNavmesh>();
    PlayerCar::OnDrivenChanged.Add(this, [this] {
        if (IsAlong()) Owner().SetActive(!PlayerCar::Driven);
    });
}

void WifeControl::ComeAlong() {
    Along = this;
    Owner().SetParent(nullptr);  // a house's rooms exist only while the player is near
}

void WifeControl::GoHome() {
    Along = nullptr;
    StartSequence(Vanish());
}

/// He waits during a conversation, and until he has turned back after it. He doesn't follow into other houses or motel
/// rooms; at their own home the walk ends.
void WifeControl::OnFrame() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto& house = HouseEnterExitOpenUI_Trigger::entered;
    const bool isInside = static_cast<bool>(house);
    const bool comesIn = !std::exchange(wasInside, isInside) && isInside;
    if (IsAlong() && comesIn && house->Owner().GetInChildren<WifeSpawner>()) GoHome();
    const bool follows =
        IsAlong() && player && !isInside && !Motel::RoomTrigger::entered && !Owner().Get<Wife>()->IsHeld();
    navmesh->movePositionTransform = follows ? &player->Owner() : nullptr;
}

Engine::Sequence WifeControl::Vanish() {
    co_await Engine::Until([this] {
        return IsAlong() ||
               (!Owner().Get<Wife>()->IsHeld() && !Velmora::ExtensionMethods::IsSeenAt(Owner().Position()));
    });
    if (!IsAlong()) Owner().Destroy();
}

}  // namespace Hollwick
