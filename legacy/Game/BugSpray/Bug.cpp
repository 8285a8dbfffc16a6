/*
 * Moves a bug between random points of its nest and lets it die from spray. Each finished walk
 * starts the next through BugMove, so the chain runs until the tweens are killed by death or by
 * disabling. Enabling the object brings the bug back to life with a fresh timer.
 */
#include "legacy/Game/BugSpray/Bug.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"

namespace Hollwick {

using Engine::Ease;
using Engine::Tween;
using Engine::Vec3;

void Bug::OnEnable() {
    dea = false;
    timer = 0;
    Owner().SetLocalPosition(bugsParent->GetRandomUnusedMovePoint());
    BugMove();
}

void Bug::OnDisable() { Tween::KillAll(Owner()); }

void Bug::BugMove() {
    constexpr float SecondsPerMetre = 3, Turn = 0.2f;
    const Vec3 goal = bugsParent->GetRandomUnusedMovePoint(), way = goal - Owner().LocalPosition();
    const float length = glm::length(way);
    // The same point may be picked twice; with no way to go there is no direction to turn to.
    if (length > 0.01f)
        Tween::RotateLocal(Owner(), Engine::FromEuler({0, glm::degrees(std::atan2(way.x, way.z)), 0}), Turn);
    // The time grows with the distance to keep the speed even: 0.5 metres take 1.5 seconds.
    Tween::MoveLocal(Owner(), goal, length * SecondsPerMetre).SetEase(Ease::Linear).OnComplete([this] { BugMove(); });
}

bool Bug::IncreaseTimer(float seconds) {
    timer += seconds;
    // A dead bug reports false however long it is sprayed, so it isn't killed and counted twice.
    return !dea && timer > timerBound;
}

/// Rolls onto its back, and disappears a little later.
void Bug::BugClear() {
    constexpr float Fall = 0.3f, Lie = 0.5f;
    dea = true;
    auto& body = Owner();
    Tween::KillAll(body);
    Tween::JumpLocal(body, body.LocalPosition() + Vec3(0, 0.07f, 0), 0.12f, 1, Fall);
    Tween::RotateLocal(body, body.LocalRotation() * Engine::FromEuler({0, 0, 180}), Fall);
    Tween::After(body, Fall + Lie, [&body] { body.SetActive(false); });
}

}  // namespace Hollwick
