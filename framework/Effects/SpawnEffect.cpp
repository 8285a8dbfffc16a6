/*
 * The clock decides when the effect goes: what the template made is destroyed after three seconds,
 * even if it is still playing.
 */
#include "framework/Effects/SpawnEffect.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

namespace Trekmont {

void SpawnEffect(const Engine::Template& effect, Engine::Vec3 place, Engine::Quat turned) {
    constexpr float Longest = 3;  // seconds
    auto& shown = effect.Make(place, turned);
    Engine::Tween::After(shown, Longest, [&shown] { shown.Destroy(); });
}

}  // namespace Trekmont
