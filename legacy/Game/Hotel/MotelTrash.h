#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick::Motel {

class Room;

/// What a guest left lying about.
class MotelTrash : public Trekmont::Interactable {
public:
    Engine::Ref<Room> room;
    Engine::Ref<Engine::SceneObject> point;

    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
