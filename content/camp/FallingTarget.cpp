/*
 * Tips its object over when it is hit and raises it again in one sequence, whose handle also shows
 * whether it is still busy, so that further hits are ignored until then.
 */
#include "content/camp/FallingTarget.h"

#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Vitals/DamageInfo.h"

namespace Velmora {

using Engine::Ease;
using Engine::Seconds;
using Engine::Tween;

Trekmont::DamageResult FallingTarget::HandleDamage(Trekmont::DamageInfo /*damage*/) {
    if (m_Fall.IsRunning()) return Trekmont::DamageResult::Ignored;
    m_Fall = StartSequence(Fall());
    return Trekmont::DamageResult::Default;
}

Engine::Sequence FallingTarget::Fall() {
    // Read before anything moves. As no second fall can start meanwhile, this is always the
    // standing pose.
    const auto upright = Owner().LocalRotation();
    const int layer = Owner().Layer();
    Owner().SetLayer(Engine::Layers::IgnoreRaycast);  // an arrow that hit the lying board would hang from it afterwards
    m_Audio.PlayAtPosition(Owner().Position());
    Tween::RotateLocal(Owner(), upright * Engine::FromEuler({-82, 0, 0}), 0.45f).SetEase(Ease::BounceOut);
    co_await Seconds(m_Rest);
    Tween::RotateLocal(Owner(), upright, 0.6f).SetEase(Ease::BackOut);
    // Slightly longer than the 0.6 of the rise, so the board stands before it can be hit again.
    co_await Seconds(0.7f);
    Owner().SetLayer(layer);
}

}  // namespace Velmora
