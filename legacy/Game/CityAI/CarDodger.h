#pragma once

#include "legacy/Game/CityAI/Traveller.h"

namespace Hollwick {

class CarController;

/// Gets somebody on a pavement past the player's cars: round one that stands in his way, out of the way of one that
/// comes, and back onto the pavement.
class CarDodger {
public:
    static constexpr float HalfWide = 0.2f;  // of a walker
    static constexpr float Apart = 0.45f;    // metres that he keeps away from a car

    /// He'd rather stay between these two, in metres to the right of his way.
    CarDodger(Traveller& traveller, float left, float right)
        : walker(*traveller.object), aside(traveller.aside), passesOn(traveller.passesOn), left(left), right(right) {}

    /// Brings him nearer to there, unless a car is in the way. How much of his pace is left.
    float StepTowards(float wanted);
    /// Who comes to a car that is being driven waits, and who is in its way hurries out of it, on or back. Else the
    /// driver would never get out: there is always somebody who passes. The pace that he keeps.
    float LetDriverOut(float pace) const;

private:
    /// How much of his pace is left.
    float GoRound(const CarController& car, float step);
    /// The car that he would touch, or couldn't get past, if he walked there.
    const CarController* CarAt(float place) const;
    /// Whether something stands beside a car, on its right (1) or left (-1), so many metres from it.
    bool IsTaken(const CarController& car, float side, float away) const;
    /// Whether nobody gets through there, neither close to it nor as far out as he'd rather go.
    bool IsShut(const CarController& car, float side) const;
    /// Where he walks when he passes a car at that distance.
    float PlaceBeside(const CarController& car, float side, float away) const;
    /// 1 to get round a car on its right, -1 on its left: where there is room, and on the nearer side if there is on
    /// both.
    float SideToPass(const CarController& car) const;
    /// Of the car, as he sees it.
    float HalfAcross(const CarController& car) const;

    const Engine::SceneObject& walker;
    float& aside;
    float& passesOn;
    float left, right;
};

}  // namespace Hollwick
