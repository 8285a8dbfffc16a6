#include "framework/World/Daylight.h"

#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

using Engine::Vec3;

void Daylight::OnStart() { afternoon = Engine::Lighting::Current(); }

void Daylight::OnFrame() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock) return;
    constexpr float Begins = 15.5f, Ends = 20.5f;
    const auto time = clock->GetGameTime();
    const float hour = static_cast<float>(time.Hours) + static_cast<float>(time.Minutes) / 60;
    const float evening = glm::smoothstep(Begins, Ends, hour);
    if (evening != shown) Show(evening);
}

void Daylight::Show(float evening) {
    shown = evening;
    const auto blend = [evening](Vec3 from, Vec3 to) { return glm::mix(from, to, evening); };
    auto& light = Engine::Lighting::Current();
    light.toSun = glm::normalize(blend(afternoon.toSun, {-0.86f, 0.33f, -0.30f}));
    light.sun = blend(afternoon.sun, {1.45f, 0.64f, 0.30f});
    light.skyUp = blend(afternoon.skyUp, {0.62f, 0.52f, 0.52f});
    light.skyDown = blend(afternoon.skyDown, {0.60f, 0.45f, 0.39f});
    light.window = blend(afternoon.window, {0.16f, 0.09f, 0.10f});
    light.outdoors = glm::mix(afternoon.outdoors, 0.95f, evening);
    light.fog = blend(afternoon.fog, {0.86f, 0.56f, 0.44f});
    auto& material = Owner().Get<Engine::MeshRenderer>()->OwnMaterial();
    material.tint = Engine::Colour::Lerp(skyboxStartColor, skyboxNightColor, evening);
    material.emission = {1, 0.62f, 0.42f, 0.35f * evening};
}

}  // namespace Trekmont::WorldManagement
