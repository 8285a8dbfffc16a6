#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Level, money, gems and the time of day.
void AddTopBar(Engine::SceneObject& hud);
/// Money, day and hour.
void AddTownTopBar(Engine::SceneObject& hud);

}  // namespace Velmora
