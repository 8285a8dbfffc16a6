/*
 * Advances every wheel's rotation each frame while the moving flag is set; at 750 degrees a
 * second, a 0.02 s frame adds 15 degrees.
 */
#include "store/Game/Cargo/Truck.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Velmora::Game::Cargo {

void Truck::OnFrame() {
    constexpr float DegreesASecond = 750;
    if (!moving) return;
    const auto turn = Engine::FromEuler({DegreesASecond * Engine::Time::Delta(), 0, 0});
    for (const auto& wheel : wheels) wheel->SetLocalRotation(wheel->LocalRotation() * turn);
}

}  // namespace Velmora::Game::Cargo
