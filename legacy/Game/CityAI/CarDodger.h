#pragma once

namespace Engine {
class SceneObject;
}

namespace Hollwick {

class CarController;

/// Gets somebody on a pavement past the player's cars: round one that stands in his way, out of the way of one that
/// comes, and back onto the pavement.
class CarDodger {
public:
    static constexpr float HalfWide = 0.2f;  // of a walker

    /// In metres to the right of his way: `aside` is where he walks now, and he'd rather stay between the other two.
    /// `side` is where he has begun to pass a car: on its right (1) or left (-1), or 0.
    CarDodger(const Engine::SceneObject& walker, float& aside, float& side, float left, float right)
        : walker(walker), aside(aside), side(side), left(left), right(right) {}

    /// Brings him nearer to there, unless a car is in the way. How much of his pace is left.
    float StepTowards(float wanted);
    /// Who comes to a car that is being driven waits, and who is in its way hurries out of it, on or back. Else the
    /// driver would never get out: there is always somebody who passes. The pace that he keeps.
    float LetDriverOut(float pace) const;

private:
    /// The car that he would touch, or couldn't get past, if he walked there.
    const CarController* CarAt(float place) const;
    /// Whether something stands so close beside a car, on its right (1) or left (-1), that nobody gets through.
    bool IsShut(const CarController& car, float where) const;
    /// 1 to get round a car on its right, -1 on its left: where there is room, and on the nearer side if there is on
    /// both.
    float SideToPass(const CarController& car) const;
    /// Of the car, as he sees it.
    float HalfAcross(const CarController& car) const;

    const Engine::SceneObject& walker;
    float& aside;
    float& side;
    float left, right;
};

}  // namespace Hollwick
