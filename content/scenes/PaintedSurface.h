#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class Material;
class Mesh;
class SceneObject;
}  // namespace Engine
namespace Velmora::Game {
enum class PaintAreaType;
}

namespace Velmora {

/// A wall or a floor, put together from pieces of the building kit. To the player's roller it is one thing, and so it
/// is to the renderer.
///
///     PaintedSurface wall(room, "north wall", Layers::Wall, corner, FacingSouth);
///     wall.Put("building/wall_solid", {1, 0, 0});
///     wall.AddSolid({1, 1.5f, -0.1f}, {2, 3, 0.2f});
///     wall.Finish(Game::PaintAreaType::Wall, plaster);
class PaintedSurface {
public:
    /// Surfaces of one room need different names: saved games know them by these.
    PaintedSurface(Engine::SceneObject& room, std::string name, int layer, Engine::Vec3 place, float yaw = 0);

    void Put(std::string_view model, Engine::Vec3 place, Engine::Vec3 stretch = Engine::Vec3(1), float yaw = 0);
    void AddSolid(Engine::Vec3 centre, Engine::Vec3 size);
    /// `paint` is what it wears until the player paints it; none leaves the models' own colours.
    void Finish(Game::PaintAreaType kind, std::shared_ptr<Engine::Material> paint = nullptr);

    Engine::SceneObject& object;

private:
    struct Piece {
        std::shared_ptr<const Engine::Mesh> mesh;
        Engine::Mat4 place;
    };
    std::shared_ptr<const Engine::Mesh> Join() const;
    std::shared_ptr<const Engine::Mesh> Share() const;

    std::vector<Piece> pieces;
};

}  // namespace Velmora
