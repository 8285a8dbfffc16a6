#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

void AddCrosshair(Engine::SceneObject& page);

/// What an item in the hands can ask for.
namespace Crosshairs {
enum Kind : int { None = -1, Dot, OfGuns, OfThrows };
}

}  // namespace Velmora
