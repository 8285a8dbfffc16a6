#pragma once

#include "engine/scene/Component.h"
#include "framework/SceneHelpers/FollowOffset.h"

namespace Trekmont {

/// Follows another object as if it were its child.
class ChildOfConstraint : public Engine::Component, public FollowOffset {
public:
    ChildOfConstraint() { m_CustomOffset = true; }

    void OnWake() override { Measure(Owner()); }
    void OnLateFrame() override { Place(Owner()); }
};

}  // namespace Trekmont
