#include "framework/Wieldables/CharacterRayGenerator.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::WieldableSystem {

float CharacterRayGenerator::GetRaySpread() const {
    const auto state = GetModule<IMotionController>()->ActiveStateType();
    const auto own = std::ranges::find(m_SpreadModifiers, state, &SpreadModifier::StateType);
    return own == m_SpreadModifiers.end() ? 1 : own->SpreadMod;
}

Engine::Ray CharacterRayGenerator::GenerateRay(float raySpreadMod, Engine::Vec3 localOffset) {
    const float spread = GetRaySpread() * raySpreadMod;
    const float pitch = Engine::Random::Range(-spread, spread), yaw = Engine::Random::Range(-spread, spread);
    const auto& eyes = *Character()->ViewTransform();
    const auto towards = eyes.Rotation() * Engine::FromEuler({pitch, yaw, 0});
    return {eyes.PointToWorld(localOffset), towards * Engine::Forward};
}

}  // namespace Trekmont::WieldableSystem
