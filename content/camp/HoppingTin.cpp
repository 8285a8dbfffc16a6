#include "content/camp/HoppingTin.h"

#include <algorithm>

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Vitals/DamageInfo.h"

namespace Velmora {

Trekmont::DamageResult HoppingTin::HandleDamage(Trekmont::DamageInfo /*damage*/) {
    auto& body = *Owner().Get<Engine::Rigidbody>();
    auto velocity = body.Velocity();
    velocity.y = std::max(velocity.y, m_Speed);
    body.SetVelocity(velocity);
    return Trekmont::DamageResult::Default;
}

}  // namespace Velmora
