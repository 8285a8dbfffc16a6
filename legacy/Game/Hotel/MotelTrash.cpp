#include "legacy/Game/Hotel/MotelTrash.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "framework/Pooling/ObjectPoolManager.h"
#include "legacy/Game/Hotel/MotelTrashSpawnPoint.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

void MotelTrash::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    SetInteractionEnabled(false);
    if (room) room->RemoveTrash(*this, *point);
    StartSequence(Vanish());
}

Engine::Sequence MotelTrash::Vanish() {
    constexpr float Seconds = 0.2f;
    auto& pool = *Trekmont::ObjectPoolManager::Instance;
    const Engine::Ref<Engine::SceneObject> smoke = pool.GetItem(*smokePrefab, 5, 5, false);
    smoke->SetPose(Owner().Position(), Owner().Rotation());
    smoke->SetActive(true);
    Engine::Tween::Scale(Owner(), Engine::Vec3(0), Seconds);
    co_await Engine::Seconds(Seconds);
    pool.SendPool(*smoke);
    Owner().Destroy();
}

}  // namespace Hollwick::Motel
