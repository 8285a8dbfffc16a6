#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The camp's clock begins on a golden evening and never stops; birds sing by day and crickets by night.
void AddCampClock(Engine::Scene& scene);
/// Lights the camp by its clock.
void AddCampSky(Engine::SceneObject& sky);

}  // namespace Velmora
