#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// The whole of the player's screen, which can be hidden to see the shop alone.
class PlayerUIGameplayParent : public Engine::Component {
public:
    void SetActivePlayerUI() { SetAlpha(1); }
    void SetDisablePlayerUI() { SetAlpha(0); }

private:
    void SetAlpha(float alpha);
};

}  // namespace Trekmont::UISystem
