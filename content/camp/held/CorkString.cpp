/*
 * Stretches and turns its object each late frame so that it reaches to the cork.
 */
#include "content/camp/held/CorkString.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

void CorkString::OnLateFrame() {
    constexpr float Shortest = 0.001f;
    const auto way = Owner().Parent()->PointToLocal(m_Cork->Position()) - Owner().LocalPosition();
    const float length = std::max(glm::length(way), Shortest);
    Owner().SetLocalScale({1, 1, length});
    // At the shortest length there is hardly a direction to look along, so the last turn stays.
    if (length > Shortest) Owner().SetLocalRotation(Engine::LookRotation(way));
}

}  // namespace Velmora
