#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

class WifeNavmesh;

/// Makes the player's partner wait at home, or come along through the town if asked.
class WifeControl : public Engine::Component {
public:
    inline static Engine::Ref<WifeControl> Along;  // the partner who is walking with the player

    bool IsAlong() const { return Along.Get() == this; }
    void ComeAlong();
    /// Goes home as soon as nobody can see it. The player then finds him there.
    void GoHome();

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Sequence Vanish();

    Engine::Ref<WifeNavmesh> navmesh;
    bool wasInside = false;  // whether the player was indoors in the last frame
};

}  // namespace Hollwick
