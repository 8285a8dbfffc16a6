#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

class CarController;

/// Follows the car that the player drives, and looks where it goes. Its camera hangs behind and above.
class CarCam : public Engine::Component {
public:
    inline static Engine::Ref<CarCam> Instance;

    Engine::Ref<Engine::Camera> carCam;  // on a child that is switched off
    Engine::Vec3 behind{0, 3.0f, -6.4f};
    float rotationThreshold = 1;  // metres a second; who is slower looks ahead
    float cameraStickiness = 10, cameraRotationSpeed = 5;

    /// None: the player sees with his own eyes again.
    void Follow(const CarController* newCar);

    void OnWake() override { Instance = this; }
    void OnLateFrame() override;

private:
    Engine::Vec3 WantedDirection() const;
    void KeepOutOfWalls() const;

    Engine::Ref<const CarController> car;
    Engine::Vec3 lastPlace{0};
    Engine::Vec3 direction{0, 0, 1};
};

}  // namespace Hollwick
