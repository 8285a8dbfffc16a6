/*
 * Moves a fixed set of child objects along paths worked out from the time since the start, not
 * step by step. OnWake makes the bits, OnEnable throws new random values for them, and OnFrame
 * places them, so OnWake has to come first.
 */
#include "framework/Effects/ParticleBurst.h"

#include <cmath>

#include "engine/core/Random.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

using Engine::Random;
using Engine::Time;
using Engine::Vec3;

void ParticleBurst::OnWake() {
    for (int i = 0; i < m_Count; ++i) {
        auto& object = Owner().AddChild("bit");
        auto& renderer = object.Add<Engine::MeshRenderer>();
        renderer.mesh = m_Mesh;
        renderer.castsShadow = false;
        renderer.inHands = m_InHands;
        if (m_Material) renderer.SetSharedMaterial(m_Material);
        // Spreads the bits evenly over the duration: with 8 of them the delays are 0, 0.125 and so
        // on up to 0.875.
        const float delay = m_Repeats ? static_cast<float>(i) / static_cast<float>(m_Count) : 0;
        bits.push_back({.object = object, .delay = delay});
    }
}

void ParticleBurst::OnEnable() {
    begin = Time::Now();
    for (auto& bit : bits) {
        const Vec3 way = Random::InUnitSphere();
        bit.start = way * m_Radius;
        bit.velocity = (way * m_Spread + Vec3(0, 0, 0.6f)) * m_Speed;
        bit.spin = Random::InUnitSphere() * 720.0f;
        bit.size = m_Size * Random::Range(0.6f, 1.2f);
        bit.object->SetActive(true);
    }
    // Places them at once, so that they don't show where the last burst left them.
    OnFrame();
}

void ParticleBurst::OnFrame() {
    const float played = (Time::Now() - begin) / m_Duration;
    // The bits move in the owner's space, so the world's downward pull is turned into it.
    const Vec3 fall = glm::inverse(Owner().Rotation()) * Vec3(0, -m_Gravity, 0);
    for (const auto& bit : bits) {
        if (!bit.object->ActiveSelf()) continue;
        // When repeating, 1.3 durations played and a delay of 0.25 give a progress of 0.55.
        const float progress = m_Repeats ? std::fmod(played + bit.delay, 1.0f) : played, time = progress * m_Duration;
        bit.object->SetActive(progress < 1);
        bit.object->SetLocalPosition(bit.start + bit.velocity * time + fall * (time * time / 2));
        // With m_Appears at 0 the first branch is not taken, so nothing is divided by zero.
        const float grown = progress < m_Appears ? progress / m_Appears : 1;
        const float size = bit.size * grown * (1 - progress * progress * progress);
        bit.object->SetLocalScale({size, size, size * m_Stretch});
        if (m_Stretch > 1) bit.object->SetLocalRotation(Engine::LookRotation(bit.velocity));
        else bit.object->SetLocalEuler(bit.spin * time);
    }
}

}  // namespace Trekmont
