#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino {

class RoomManager;

/// Takes the player to one of the tables, unless he sits there already.
class RoomButton : public Engine::Component {
public:
    Engine::Ref<RoomManager> manager;
    std::size_t SceneID = 0;
    Engine::Ref<Engine::Button> button;

    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Casino
