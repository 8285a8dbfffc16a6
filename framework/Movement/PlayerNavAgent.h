#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class NavAgent;
}

namespace Trekmont {

/// Makes others walk around the player.
class PlayerNavAgent : public Engine::Component {
public:
    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::NavAgent> agent;
};

}  // namespace Trekmont
