#pragma once

#include <array>
#include <optional>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

class CarController;

/// The next few metres of a pavement, as a grid in which a walker finds his way past the player's cars and other
/// obstacles: if there is no other way, over the road.
class Detour {
public:
    static constexpr float HalfWide = 0.2f;                  // of a walker
    static constexpr float RowLength = 0.25f, Reach = 6.5f;  // metres along the way
    static constexpr int Behind = 8;                         // rows, in case he has to turn back

    /// One row of cells across the pavement.
    struct Row {
        Engine::Vec3 middle{0}, right{0};
    };
    static constexpr int Rows = Behind + static_cast<int>(Reach / RowLength);
    using Pavement = std::array<Row, Rows>;

    /// His path, in metres: x ahead, y to the right of the pavement's middle.
    using Places = std::vector<Engine::Vec2>;

    /// For a walker `aside` of the pavement's middle. People walk between `left` and `right`; the farther of these two
    /// sides is the road's, where he may step beyond it.
    Detour(const Pavement& pavement, float aside, float left, float right);
    /// Whether the car's driver wants to go there next.
    static bool IsBefore(const CarController& car, Engine::Vec3 place);
    /// Marks where another person is or will be: the path keeps away from him, and prefers to pass on the right.
    void Avoid(float aside, float from, float to);
    /// From `aside` to the end of the grid, where he is nearest to `lane`.
    Places Find(float aside, float lane) const;
    /// The part of the path where only one can pass: from and to. None if there is room for two.
    std::optional<Engine::Vec2> Narrow(const Places& way) const;

private:
    static constexpr float Width = 0.1f;
    static constexpr int Columns = 62;
    template <class T>
    using Grid = std::array<std::array<T, Columns>, Rows>;

    void AddThings(const Pavement& pavement);
    void AddBox(const Pavement& pavement, const Engine::SceneObject& object, Engine::Vec3 middle, Engine::Vec3 size);
    int ColumnAt(float aside) const;
    float AsideOf(int column) const { return first + static_cast<float>(column) * Width; }

    float left, right, first;
    Grid<float> room{};    // metres from a cell's middle to the nearest thing
    Grid<float> people{};  // the cost of coming near people
};

}  // namespace Hollwick
