#pragma once

#include "engine/scene/Component.h"
#include "framework/SceneHelpers/FollowedPlace.h"

namespace Trekmont {

/// Follows another object as if it were its child.
class ChildOfConstraint : public Engine::Component, public FollowedPlace {
public:
    ChildOfConstraint() { m_CustomOffset = true; }

    void OnWake() override { Measure(Owner()); }
    void OnLateFrame() override { Place(Owner()); }
};

}  // namespace Trekmont
