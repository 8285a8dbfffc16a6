#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// On the view's page; seen only while the player drives.
void AddCarHud(Engine::SceneObject& page);

}  // namespace Velmora
