#pragma once

#include <limits>
#include <optional>

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

class CarController;

/// A lane. Drivers keep their distance, and stop for people on the road. They wait for a car of the player's that is
/// moving, and go round a parked one. If they can't get past, they wait, and make room for the player to get out.
class CarWalkPath : public WalkPath {
public:
    static constexpr float FromMiddle = 1.75f;  // of the road; the other lane is as far on its other side

    float speed = 7;  // metres a second

protected:
    void Prepare(Traveller& traveller) override;
    float WantedSpeed(std::size_t index) override;
    bool MayCome(const Traveller& traveller, Engine::Vec3 from) const override;
    void Moved(Traveller& traveller, float metres, float sideways) override;

private:
    /// One of the player's cars, and how far it is in front of the bumper.
    struct Obstacle {
        CarController* car = nullptr;
        float room = std::numeric_limits<float>::max();
    };
    /// Metres to the nearest person on the road, in front of the car or behind it; endless if it is free.
    static float RoomToPeople(const Traveller& traveller, Engine::Vec3 way);

    /// How fast he may go past the player's cars. Steers him out round them, and back.
    float PassCars(Traveller& traveller) const;
    /// The first car at least `from` metres ahead of his middle, if he drives `aside` metres to the right of his lane.
    Obstacle FindCar(const Traveller& traveller, float from, float aside) const;
    /// Metres to the right of his lane at which he gets past the car in it; none if he has to wait.
    std::optional<float> FindPlace(const Traveller& traveller, const CarController* inLane) const;
    static void SwingTo(Traveller& traveller, float place);
    /// Backs off if he is too near to swing out, or if he keeps the player himself from moving on.
    static void KeepAway(Traveller& traveller, const Obstacle& ahead, bool goesRound);
    static void WaitFor(Traveller& traveller, CarController& car);
    static bool MayBackOff(const Traveller& traveller, const CarController& before);

    /// Points the nose where the car is swinging out to.
    static void Turn(Traveller& traveller, float metres, float sideways);
    static bool Brakes(const Traveller& traveller);
};

}  // namespace Hollwick
