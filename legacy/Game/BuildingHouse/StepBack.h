#pragma once

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Something appears where the player may stand. If he is nearer than `inItsWay`, he goes that far before it, and looks
/// at it.
void StepBackFrom(const Engine::SceneObject& thing, float inItsWay, float before);

}  // namespace Hollwick
