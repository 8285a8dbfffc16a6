#pragma once

#include "framework/SceneHelpers/FollowOffset.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// Follows another object right after each turn of the view, so that it never lags a frame behind the eyes.
class PlayerLookFollow : public CharacterBehaviour, public FollowOffset {
public:
    void UpdatePosition() { Place(Owner()); }

protected:
    void OnInitialized() override;
};

}  // namespace Trekmont
