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

/// The next few metres of a pavement, as a grid in which somebody finds his way past the player's cars and whatever
/// else stands there: also over the road, where there is no other.
class Detour {
public:
    static constexpr float HalfWide = 0.2f;                  // of a walker
    static constexpr float RowLength = 0.25f, Reach = 6.5f;  // metres along the way
    static constexpr int Behind = 8;                         // rows, in case he has to turn back

    /// Across the pavement.
    struct Row {
        Engine::Vec3 middle{0}, right{0};
    };
    static constexpr int Rows = Behind + static_cast<int>(Reach / RowLength);
    using Pavement = std::array<Row, Rows>;

    /// Where he goes, in metres: x ahead, y to the right of the pavement's middle.
    using Places = std::vector<Engine::Vec2>;

    /// For who is `aside` of its middle. One walks between `left` and `right`, and beyond that on the road, which is on
    /// the farther side.
    Detour(const Pavement& pavement, float aside, float left, float right);
    /// Whether its driver wants to go there next.
    static bool IsBefore(const CarController& car, Engine::Vec3 place);
    /// Somebody is there, or will be: others keep away from him, and rather pass on their right.
    void Avoid(float aside, float from, float to);
    /// From there to the end, where he is nearest to `lane`.
    Places Find(float aside, float lane) const;
    /// The part of his way where only one can pass: from and to. None when there is room for two.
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
    Grid<float> room{};    // metres from its middle to the nearest thing
    Grid<float> people{};  // what it costs to come near them
};

}  // namespace Hollwick
