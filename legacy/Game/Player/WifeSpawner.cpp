#include "legacy/Game/Player/WifeSpawner.h"

#include <algorithm>

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/WifeControl.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

bool IsFree(const Engine::SceneObject* place) {
    constexpr Engine::Vec3 Half{0.25f, 0.7f, 0.25f}, Middle{0, 0.9f, 0};
    return Engine::Physics::OverlapBox(place->PointToWorld(Middle), Half, place->Rotation()).empty();
}

}  // namespace

void WifeSpawner::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewDayStart_PlayerWakeUp, this, &WifeSpawner::ChangePlace);
    ChangePlace();
    Spawn();
}

/// Who comes home with the player doesn't appear before his eyes.
void WifeSpawner::OnFrame() {
    constexpr Engine::Vec3 Half{0.5f, 1, 0.5f};
    if (spawned) return;
    const auto middle = Owner().Position() + Engine::Vec3(0, Half.y, 0);
    if (!Engine::Camera::Sees({middle - Half, middle + Half})) Spawn();
}

void WifeSpawner::ChangePlace() {
    const auto next = std::ranges::find_if(places, [](const auto& place) { return IsFree(place.Get()); });
    if (next == places.end()) return;
    Owner().SetPose((*next)->Position(), (*next)->Rotation());
    std::rotate(places.begin(), next + 1, places.end());  // it is the last one to be taken again
}

void WifeSpawner::Spawn() {
    const auto* wife = PlayerCharacter::Instance->Wife();
    if (spawned || !wife || WifeControl::Along) return;
    spawned = wife->prefab->Make(&Owner());
}

}  // namespace Hollwick
