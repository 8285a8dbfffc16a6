#include "content/camp/GroundedVisual.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

void GroundedVisual::OnLateFrame() {
    const auto& thing = *Owner().Parent();
    const auto down = thing.Get<Engine::Rigidbody>()->IsKinematic() ? Engine::Vec3(0)  // it sticks in something
                                                                    : glm::inverse(thing.Rotation()) * -Engine::Up;
    if (down == m_Down) return;
    m_Down = down;
    Owner().SetLocalPosition(toSpare * down);
}

}  // namespace Velmora
