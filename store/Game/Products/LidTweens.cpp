/*
 * Swings a lid open and shut again in a coroutine; the tween IDs are the same for all lids, so one
 * lid can stop another's movement.
 */
#include "store/Game/Products/LidTweens.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Seconds;
using Engine::Tween;

Engine::Sequence LidTweens::OpenAndShut(Engine::Ref<Engine::SceneObject> hinge, Swing swing) {
    constexpr const char *Opening = "CapOpenId", *Shutting = "CapCloseId";
    const auto shut = Engine::FromEuler(swing.shut);
    Tween::Kill(Shutting);
    Tween::RotateLocal(*hinge, Engine::FromEuler(swing.open), swing.duration).SetEase(Ease::BackOut).SetId(Opening);
    co_await Seconds(swing.untilShutting);
    // If the duration is longer than untilShutting, the lid is still opening here, and two tweens
    // would turn the hinge at once.
    Tween::Kill(Opening);
    Tween::RotateLocal(*hinge, shut, swing.duration).SetEase(Ease::CubicIn).SetId(Shutting);
    co_await Seconds(swing.duration);
    Tween::RotateLocal(*hinge, shut, swing.duration);  // another lid that opened meanwhile may have stopped this one
}

}  // namespace Velmora::Game
