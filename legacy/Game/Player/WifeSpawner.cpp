#include "legacy/Game/Player/WifeSpawner.h"

#include <algorithm>

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/WifeControl.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

/// Also false right in front of the player, who may just be waking up.
bool IsFree(const Engine::SceneObject* place) {
    constexpr Engine::Vec3 Half{0.25f, 0.7f, 0.25f}, Middle{0, 0.9f, 0};
    constexpr float Apart = 1.5f;
    return glm::distance(place->Position(), Trekmont::Player::LocalPlayer()->Owner().Position()) > Apart &&
           Engine::Physics::OverlapBox(place->PointToWorld(Middle), Half, place->Rotation()).empty();
}

}  // namespace

void WifeSpawner::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewDayStart_PlayerWakeUp, this, &WifeSpawner::ChangePlace);
    ChangePlace();
    if (IsMissing()) Spawn();
}

/// The partner doesn't appear in front of the player's eyes.
void WifeSpawner::OnFrame() {
    if (IsMissing() && !Velmora::ExtensionMethods::IsSeenAt(Owner().Position())) Spawn();
}

void WifeSpawner::ChangePlace() {
    const auto next = std::ranges::find_if(places, [](const auto& place) { return IsFree(place.Get()); });
    if (next == places.end()) return;
    Owner().SetPose((*next)->Position(), (*next)->Rotation());
    std::rotate(places.begin(), next + 1, places.end());  // this place comes last in the next search
}

bool WifeSpawner::IsMissing() const { return !spawned && !WifeControl::Along && PlayerCharacter::Instance->Wife(); }

void WifeSpawner::Spawn() { spawned = PlayerCharacter::Instance->Wife()->prefab->Make(&Owner()); }

}  // namespace Hollwick
