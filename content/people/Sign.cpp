/*
 * Hangs a child object with a world-space canvas on a figure, at one fixed scale, and returns that
 * object so that callers can put their own panels and components on it.
 */
#include "content/people/Sign.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "framework/SceneHelpers/CanvasLookAtCamera.h"

namespace Velmora {

Engine::SceneObject& AddSign(Engine::SceneObject& figure, std::string name, float height, Engine::Vec2 size) {
    auto& object = figure.AddChild(std::move(name));
    object.SetLocalPosition({0, height, 0});
    auto& canvas = object.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = size;
    canvas.worldScale = 0.0024f;
    object.Add<Trekmont::CanvasLookAtCamera>();
    return object;
}

}  // namespace Velmora
