#include "legacy/Game/City/OutdoorSounds.h"

#include "engine/render/Camera.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void OutdoorSounds::OnLateFrame() {
    const auto* view = Engine::Camera::Main();
    if (!view) return;
    auto place = view->Owner().Position();
    if (const auto* room = Engine::RoomLight::Around(place)) {
        constexpr float Away = 3;
        const auto within = room->Owner().PointToLocal(place);
        place = room->Owner().PointToWorld({within.x, within.y + Away, Away});
    }
    Owner().SetPosition(place);
}

}  // namespace Hollwick
