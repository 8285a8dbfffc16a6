#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

class BugHouseDirty;

/// A bug that wanders about its nest until it has had enough of the spray.
class Bug : public Engine::Component {
public:
    Engine::Ref<BugHouseDirty> bugsParent;
    float timerBound = 0.35f;  // seconds in the spray

    bool IsDead() const { return dea; }
    void BugMove();
    /// True if that was enough to kill it.
    bool IncreaseTimer(float seconds);
    void BugClear();

    void OnEnable() override;
    void OnDisable() override;

private:
    float timer = 0;
    bool dea = false;
};

}  // namespace Hollwick
