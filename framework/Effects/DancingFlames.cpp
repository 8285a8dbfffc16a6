/*
 * Scales and tilts the object by noise on every frame, while one size between 0 and 1 follows
 * whether it burns. Play and Stop mostly set the goal; OnFrame moves the size there and switches
 * the object off at 0.
 */
#include "framework/Effects/DancingFlames.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

/// The outline goes round what burns, not round the flames.
void DancingFlames::OnWake() { Owner().Get<Engine::MeshRenderer>()->takesOutline = false; }

void DancingFlames::Play() {
    burns = true;
    Owner().SetActive(true);
}

void DancingFlames::Stop(bool fadeOut) {
    burns = false;
    // OnFrame does the rest: from full size, at 0.7 seconds to fade, half is left after 0.35.
    if (fadeOut) return;
    size = 0;
    Owner().SetLocalScale(0);
}

void DancingFlames::OnFrame() {
    const float time = Engine::Time::Now();
    size = Engine::MoveTowards(size, burns ? 1.0f : 0.0f, Engine::Time::Delta() / m_FadeDuration);
    if (size == 0) Owner().SetActive(false);
    const auto noise = [time](float speed, float line) { return Engine::PerlinNoise(time * speed, line) - 0.5f; };
    // Both sides share one value, so the flames stay evenly wide.
    const float wide = 1 + 0.16f * noise(3.1f, 1);
    Owner().SetLocalScale(size * Engine::Vec3(wide, 1 + 0.42f * noise(4.3f, 2), wide));
    Owner().SetLocalEuler({16 * noise(1.7f, 3), Owner().LocalEuler().y, 16 * noise(2.1f, 4)});
}

}  // namespace Trekmont
