#include "legacy/Game/City/OutdoorSounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/render/Camera.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Hollwick {

void OutdoorSounds::OnLateFrame() {
    constexpr float Away = 4;         // metres from a listener in a room
    constexpr float Muffled = 0.15f;  // what is left of the treble there
    const auto* view = Engine::Camera::Main();
    if (!view) return;
    const auto ear = view->Owner().Position();
    auto place = ear;
    if (const auto* room = Engine::RoomLight::Around(ear)) {
        const auto within = room->Owner().PointToLocal(ear);
        place = room->Owner().PointToWorld({within.x, within.y + Away, Away});
    }
    constexpr float Quickness = 12;  // metres a second, so that the sound doesn't jump away at the door
    away = Engine::MoveTowards(away, place - ear, Quickness * Engine::Time::Delta());
    Owner().SetPosition(ear + away);
    const float treble = Engine::Lerp(1, Muffled, glm::length(away) / Away);
    for (auto* source : Owner().GetAllInChildren<Engine::AudioSource>()) source->treble = treble;
}

}  // namespace Hollwick
