#pragma once

namespace Engine {
class Box;
class Label;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Makes the plot's house get dirty, in its room.
void AddHouseDirt(Engine::SceneObject& plot, int houseNo, Engine::SceneObject& room, Engine::SceneObject& floor);
/// How dirty the house is that the player is in, below his money.
void AddDirtPanel(Engine::SceneObject& hud);

struct DirtMeter {
    Engine::SceneObject& panel;  // off, until the player is where it counts
    Engine::Label& percent;
    Engine::Box& bar;
};
/// The same for any place.
DirtMeter AddDirtMeter(Engine::SceneObject& place, float height);

}  // namespace Velmora
