/*
 * Builds a ray from the anchor's place and heading, turned aside at random by an amount that
 * depends on how the character moves and on the caller's factor.
 */
#include "framework/Wieldables/CharacterRayGenerator.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::WieldableSystem {

using Engine::Random;
using Engine::Vec3;

void CharacterRayGenerator::OnInitialized() {
    m_Motion = GetModule<IMotionController>();
    if (!m_Anchor) m_Anchor = Character()->ViewTransform();
}

float CharacterRayGenerator::GetRaySpread() const {
    const auto way = m_Motion ? m_Motion->ActiveStateType() : MotionStateType::Idle;
    // The first entry for a state wins; a state without one gets 1.
    const auto found = std::ranges::find(m_SpreadModifiers, way, &SpreadModifier::StateType);
    return found == m_SpreadModifiers.end() ? 1 : found->SpreadMod;
}

Engine::Ray CharacterRayGenerator::GenerateRay(float raySpreadMod, Vec3 localOffset) {
    const float spread = GetRaySpread() * raySpreadMod;
    // A state's 2 degrees with a factor of 1.5 give up to 3 either way on both axes, so the rays
    // fill a square, not a circle.
    const float x = Random::Range(-spread, spread), y = Random::Range(-spread, spread);
    // Turned into world axes because the direction it is applied to is in world space already.
    const Vec3 astray = m_Anchor->VectorToWorld({x, y, 0});
    const Vec3 ahead = m_Anchor->Rotation() * Engine::Forward;
    return {m_Anchor->Position() + m_Anchor->VectorToWorld(localOffset),
            Engine::Normalized(Engine::FromEuler(astray) * ahead)};
}

}  // namespace Trekmont::WieldableSystem
