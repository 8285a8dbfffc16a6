#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class CarLamps;
class PlayerCar;

/// Waits at the roadside until it is switched on. Then it follows the player's trail, hands him a ticket when he stops,
/// and drives back to its place.
class PoliceCar : public Engine::Component {
public:
    float speed = 17;  // metres a second
    int ticket = 50;
    Engine::Ref<CarLamps> lamps;

    void OnStart() override { SetEnabled(false); }
    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    /// How far it should go along the trail. Sends it back to the start when it is done.
    float Follow();
    void Write();
    void Drive(float target);
    bool IsHeldUp(Engine::Vec3 way);

    Engine::Ref<PlayerCar> chased;
    std::vector<Engine::Vec3> trail;  // one place for each step, beginning at its own
    Engine::Quat waits = Engine::NoRotation;
    float at = 0;    // steps along the trail
    float pace = 0;  // metres a second
    float since = 0, heldUp = 0;
};

}  // namespace Hollwick
