#pragma once

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Makes room for a thing that appears where the player may stand: if he is nearer than `inItsWay`, he is moved to
/// `before` metres in front of it, facing it.
void MovePlayerClearOf(const Engine::SceneObject& thing, float inItsWay, float before);

}  // namespace Hollwick
