#pragma once

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

/// A lane. Cars keep their distance, and stop for whoever stands on the road.
class CarWalkPath : public WalkPath {
public:
    float speed = 7;  // metres a second

protected:
    void Prepare(Traveller& traveller) override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres) override;

private:
    /// To the first one on the road, before the car or behind it; endless when it is free.
    static float RoomToPeople(const Traveller& traveller, Engine::Vec3 way);
    /// To the first of the player's cars, when it keeps so far to the right of its lane.
    float RoomToCars(const Traveller& traveller, float aside) const;
    /// How fast he may go past them. Nose to nose with the player he is the one who backs off.
    float PassCars(Traveller& traveller) const;
};

}  // namespace Hollwick
