#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class WifeNavmesh;

/// Whoever lives with the player waits at home, or comes along through the town when he asks for it.
class WifeControl : public Engine::Component {
public:
    inline static Engine::Ref<WifeControl> Along;  // whoever comes along now

    bool IsAlong() const { return Along.Get() == this; }
    /// Whether the player would see somebody appear there, or vanish.
    static bool IsSeenAt(Engine::Vec3 place);
    void ComeAlong();
    /// As soon as nobody sees it. There he is met again.
    void GoHome();

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Sequence Vanish();

    Engine::Ref<WifeNavmesh> navmesh;
    bool wasInside = false;  // the player, a frame ago
};

}  // namespace Hollwick
