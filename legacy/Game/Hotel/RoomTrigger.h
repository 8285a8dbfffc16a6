#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick::Motel {

class Room;

/// Fills a room, and tells when the player is in it. Then its lamp is lit.
class RoomTrigger : public Engine::Component, public Engine::IContactListener {
public:
    /// Whose room the player is in; none while he is in no room.
    inline static Engine::Ref<Room> entered;

    Engine::Ref<Room> room;
    Engine::Ref<Engine::SceneObject> lamp;

    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
};

}  // namespace Hollwick::Motel
