/*
 * Keeps enabled lamps in the render world's list and provides the scene's `Lighting`, which falls
 * back to its defaults at a scene change or a reset of statics.
 */
#include "engine/render/Light.h"

#include "engine/core/Static.h"
#include "engine/render/RenderWorld.h"
#include "engine/scene/Loop.h"

namespace Engine {

void Light::OnEnable() { RenderWorld::Get().lights.push_back(this); }
void Light::OnDisable() { std::erase(RenderWorld::Get().lights, this); }

Lighting Lighting::Studio() {
    Lighting studio;
    studio.toSun = {-0.55f, 0.62f, -0.62f};
    studio.sun = {0.80f, 0.71f, 0.58f};
    studio.skyUp = {0.50f, 0.48f, 0.47f};
    studio.skyDown = {0.38f, 0.31f, 0.26f};
    studio.fogDensity = 0;
    studio.hasRooms = false;
    return studio;
}

Lighting& Lighting::Current() {
    static auto* current = [] {
        auto* made = new Lighting;
        // Overwrites the one object in place, so references taken earlier stay valid.
        const auto reset = [made] { *made = Lighting{}; };
        Loop::On(Stage::SceneChange, reset);
        Statics::OnReset(reset);
        return made;
    }();
    return *current;
}

}  // namespace Engine
