#pragma once

#include "framework/Interaction/Interactable.h"

namespace Engine {
class Template;
}

namespace Hollwick::Motel {

class MotelTrashSpawnPoint;
class Room;

/// Rubbish left by a guest.
class MotelTrash : public Trekmont::Interactable {
public:
    Engine::Ref<Room> room;
    Engine::Ref<MotelTrashSpawnPoint> point;  // where it lies
    Engine::Ref<const Engine::Template> smokePrefab;

    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
