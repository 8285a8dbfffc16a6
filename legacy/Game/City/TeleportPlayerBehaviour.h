#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

class TeleportHolder;

/// A station of the bus line, where passengers get off.
class TeleportPlayerBehaviour : public Engine::Component {
public:
    Engine::Ref<TeleportHolder> teleportHolder;
    Engine::Ref<Engine::SceneObject> teleportPosition;
    int stationID = 0;

    /// Takes the player there if he can pay the ticket.
    void ActionTeleport(int busstopTicketPrice);
    void TeleportPlayer() const;

private:
    Engine::Vec3 FreePlace() const;
};

}  // namespace Hollwick
