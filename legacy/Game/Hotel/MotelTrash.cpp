#include "legacy/Game/Hotel/MotelTrash.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

void MotelTrash::OnInteract(Trekmont::ICharacter& character) {
    constexpr float Seconds = 0.2f;
    Interactable::OnInteract(character);
    SetInteractionEnabled(false);
    if (room) room->RemoveTrash(*this);
    Engine::Tween::Scale(Owner(), Engine::Vec3(0), Seconds).OnComplete([this] { Owner().Destroy(); });
}

}  // namespace Hollwick::Motel
