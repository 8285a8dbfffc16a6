#pragma once

#include <optional>

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

class CarController;

/// A pavement. People keep to the right, walk round whatever is in their way, and stay when the player talks to them.
class PeopleWalkPath : public WalkPath {
public:
    float left = -0.9f, right = 0.9f;  // as far aside they step round something: there are walls, or the road

    void Show(bool value) override;
    void GoHome() override;

protected:
    void Prepare(Traveller& traveller) override;
    bool IsHeld(const Traveller& traveller) const override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres) override;

private:
    struct Obstacle;

    /// Metres to the right, past those who come. Who is faster walks nearer to the middle, and overtakes the others.
    static float Lane(const Traveller& traveller);
    /// Now and then: a hundred people can't do it in every frame.
    void LookAhead(Traveller& traveller) const;
    /// Whatever stands on the pavement, who comes the other way, and who goes his way but slower.
    std::vector<Obstacle> Obstacles(const Traveller& traveller) const;
    /// Where only one can pass: whether he lets whom he meets go first, who is nearer to that place. He doesn't wait
    /// for ever.
    static bool LetsPass(const Traveller& traveller, const std::vector<Obstacle>& obstacles);
    /// The nearest place across the pavement where he gets past them all; none when they leave no room.
    std::optional<float> FreePlace(const Traveller& traveller, const std::vector<Obstacle>& obstacles) const;
    /// Who is in a talk now goes home after it, or doesn't.
    void Tell(bool isNight);
    /// Round a car that stands in his way, out of the way of one that comes, and back onto the pavement. How much of
    /// his pace is left.
    float PassCars(Traveller& traveller) const;
    /// Whether something stands so close beside a car, on its right (1) or left (-1), that nobody gets through.
    static bool IsShut(const Traveller& traveller, const CarController& car, float side);
    /// Of the car, as he sees it.
    static float HalfAcross(const Traveller& traveller, const CarController& car);
    /// 1 to get round a car on its right, -1 on its left: where there is room, and on the nearer side if there is on
    /// both.
    float SideToPass(const Traveller& traveller, const CarController& car) const;
    static void ClearView(const Engine::SceneObject& walker);
};

}  // namespace Hollwick
