#pragma once

#include <limits>
#include <optional>

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

class CarController;

/// A lane. Drivers keep their distance, and stop for whoever stands on the road. They wait for a car of the player that
/// is on its way, and go round one that stays. Who can't get past it waits, and makes room for the player to get out.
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
    /// One of the player's cars, and how far before the nose it is.
    struct Obstacle {
        CarController* car = nullptr;
        float room = std::numeric_limits<float>::max();
    };
    /// To the first one on the road, before the car or behind it; endless when it is free.
    static float RoomToPeople(const Traveller& traveller, Engine::Vec3 way);

    /// How fast he may go past the player's cars. He swings out for them, and back.
    float PassCars(Traveller& traveller) const;
    /// The first one from there on, metres ahead of his middle, if he drives so far to the right of his lane.
    Obstacle FindCar(const Traveller& traveller, float from, float aside) const;
    /// Metres to the right of his lane, where he gets past what is in it; none when he has to wait.
    std::optional<float> FindPlace(const Traveller& traveller, const CarController* inLane) const;
    static void SwingTo(Traveller& traveller, float place);
    /// Who stands too near to swing out backs off, and so does whoever keeps the player himself from getting on.
    static void KeepAway(Traveller& traveller, const Obstacle& ahead, bool goesRound);
    static void WaitFor(Traveller& traveller, CarController& car);
    static bool MayBackOff(const Traveller& traveller, const CarController& before);

    /// Its nose points where it swings out to.
    static void Turn(Traveller& traveller, float metres, float sideways);
    static bool Brakes(const Traveller& traveller);
};

}  // namespace Hollwick
