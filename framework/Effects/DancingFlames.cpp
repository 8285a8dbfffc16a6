#include "framework/Effects/DancingFlames.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

void DancingFlames::OnFrame() {
    const float time = Engine::Time::Now();
    const auto noise = [time](float speed, float line) { return Engine::PerlinNoise(time * speed, line) - 0.5f; };
    const float wide = 1 + 0.16f * noise(3.1f, 1);
    Owner().SetLocalScale({wide, 1 + 0.42f * noise(4.3f, 2), wide});
    Owner().SetLocalEuler({16 * noise(1.7f, 3), Owner().LocalEuler().y, 16 * noise(2.1f, 4)});
}

}  // namespace Trekmont
