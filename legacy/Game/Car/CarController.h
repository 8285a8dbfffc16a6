#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Collider;
}

namespace Hollwick {

/// Drives a car over the ground, by pedals and wheel. It never goes through anything: it slides along walls, and stops
/// at obstacles. Whatever moved into the car by itself doesn't hold it. Nobody is hurt.
class CarController : public Engine::Component {
public:
    static constexpr float KmPerHour = 3.6f;  // from metres a second

    Engine::Vec3 size{1.7f, 1.3f, 4.2f};
    float frontAxle = 1.3f, backAxle = -1.3f;
    float topSpeed = 50;  // metres a second, which it approaches on an endless road

    float throttle = 0;  // -1..1; brakes when it points against the car's motion
    float steering = 0;  // -1..1, to the right
    /// All cars that the player owns, driven or not: others have to get past them.
    inline static std::vector<Engine::Ref<CarController>> InTown;
    /// Metres to the car's nearest side; negative inside it.
    float DistanceTo(Engine::Vec3 place) const;
    /// Whether a place is inside the car, or nearer than the margin.
    bool Covers(Engine::Vec3 place, float margin) const;
    static CarController* At(Engine::Vec3 place, float margin);
    /// Nobody drives it, or the driver has stopped for a while: others don't wait for it.
    bool IsParked() const;
    /// Covers a place, or will when its driver moves on: others leave that free.
    bool Claims(Engine::Vec3 place, float margin) const;
    float heldOthersUp = 0;  // seconds that others waited for it, since it was left or a car made room

    /// The speed at which it hit something, and where.
    Engine::Event<float, Engine::Vec3> OnBump;

    /// Metres a second; negative in reverse.
    float Speed() const { return speed; }
    /// Degrees that the front wheels are turned by.
    float WheelAngle() const { return wheelAngle; }
    /// Puts the car there at once, on the ground.
    void Place(Engine::Vec3 place, float heading);

    void OnWake() override { InTown.emplace_back(this); }
    void OnDestroy() override;
    void OnFrame() override;
    void OnDisable() override { speed = throttle = steering = 0; }

private:
    struct Spot {
        Engine::Vec3 place;
        float heading;
    };
    void Accelerate(float seconds);
    void BrakeForPeople(float seconds);
    void Roll(float seconds);
    bool TryRoll(float metres, float turn, float aside);
    bool SlideOffPost(float metres);
    /// What overlaps the car by at least `within` metres.
    std::vector<Engine::Collider*> Touching(const Spot& spot, float within = 0) const;
    bool IsFree(const Spot& spot) const;
    void Bump(float metres);
    void Stand(float seconds);

    float speed = 0, wheelAngle = 0, heading = 0;
    float stood = 0;                                    // seconds since it moved
    std::vector<Engine::Collider*> touched, intruders;  // what touched the car before a move, and what was inside it
};

}  // namespace Hollwick
