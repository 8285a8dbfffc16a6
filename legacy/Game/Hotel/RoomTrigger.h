#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick::Motel {

class Room;

/// Fills a room, and reports when the player is in it. Then the lamp is on.
class RoomTrigger : public Engine::Component, public Engine::IContactListener {
public:
    /// The room that the player is in, if any.
    inline static Engine::Ref<Room> entered;

    Engine::Ref<Room> room;  // none: the one that it belongs to
    Engine::Ref<Engine::SceneObject> lamp;

    void OnWake() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
};

}  // namespace Hollwick::Motel
