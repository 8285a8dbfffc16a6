#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Tells the player why he can't use something, or end the day, while his hands are full.
class FullHandsNotice : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora::UI
