#include "legacy/Game/City/OutdoorSounds.h"

#include "engine/render/Camera.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Hollwick {

void OutdoorSounds::OnLateFrame() {
    const auto* view = Engine::Camera::Main();
    if (!view) return;
    const auto ear = view->Owner().Position();
    auto place = ear;
    if (const auto* room = Engine::RoomLight::Around(ear)) {
        constexpr float Away = 3;
        const auto within = room->Owner().PointToLocal(ear);
        place = room->Owner().PointToWorld({within.x, within.y + Away, Away});
    }
    constexpr float Quickness = 12;  // metres a second: it is left behind at the door, not in one frame
    away = Engine::MoveTowards(away, place - ear, Quickness * Engine::Time::Delta());
    Owner().SetPosition(ear + away);
}

}  // namespace Hollwick
