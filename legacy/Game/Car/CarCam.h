#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

class CarController;

/// Follows the car that the player drives, and looks where it goes. Its camera hangs behind and above; where a wall is
/// too close it swings up or aside.
class CarCam : public Engine::Component {
public:
    inline static Engine::Ref<CarCam> Instance;

    Engine::Ref<Engine::Camera> carCam;  // on a child that is switched off
    Engine::Vec3 behind{0, 3.0f, -6.4f};
    float usualView = 69, closeView = 94;  // degrees across; the wider one where a wall leaves no room behind the car
    float rotationThreshold = 1;           // metres a second; below this the camera looks ahead
    float cameraStickiness = 10, cameraRotationSpeed = 5;

    /// None: the player sees with his own eyes again.
    void Follow(const CarController* newCar);
    /// The driver turns the camera by so many degrees: x down, y right. Once he drives on, it soon looks ahead again.
    void LookRound(Engine::Vec2 degrees);

    void OnWake() override { Instance = this; }
    void OnLateFrame() override;

private:
    /// The arm that holds the camera: degrees up and aside from its usual place, and metres from the car's roof.
    struct Arm {
        float up = 0, aside = 0, length = 0;
    };
    static constexpr float Radius = 0.3f;  // kept free around the camera

    Engine::Vec3 WantedDirection() const;
    Engine::Vec3 Roof() const;
    /// From the roof to the end of the arm when nothing is in its way.
    Engine::Vec3 WayAlong(const Arm& way) const;
    /// The steeper the arm, the farther ahead it is fixed on the roof: clear of what hangs over the back of the car.
    static Engine::Vec3 Ahead(const Arm& way);
    /// Where the arm is fixed to the car's roof, and how it is turned there.
    struct Foot {
        Engine::Vec3 place;
        Engine::Quat rotation;
    };
    Foot FootNow() const;
    /// Where it will be once the arm has swung: else the camera would be in an awning before the arm gives way.
    Foot FootSoon() const;
    /// Metres to the first obstacle on that layer.
    float RoomAlong(const Foot& foot, const Arm& way, float around, int layer) const;
    /// The arm with enough room that swings least.
    Arm FindArm() const;
    void Look();
    void LookAhead(float seconds);

    Engine::Ref<const CarController> car;
    Engine::Vec3 lastPlace{0};
    Arm wanted, arm, armSpeed;
    Engine::Vec3 round{0}, roundSpeed{0};  // what the driver has turned, in degrees
    float sinceRound = 0;                  // seconds
};

}  // namespace Hollwick
