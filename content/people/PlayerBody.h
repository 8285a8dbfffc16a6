#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

struct PlayerBody {
    Engine::SceneObject& head;  // turns with the look
    Engine::SceneObject& eyes;  // below it, and sway with each step
};

/// A body that walks, looks around, is heard on the floor, and can use things.
PlayerBody AddBody(Engine::SceneObject& object);
/// The same for the open: it also runs, crouches, slides and jumps, and a hard landing is felt.
PlayerBody AddAthleticBody(Engine::SceneObject& object);

}  // namespace Velmora
