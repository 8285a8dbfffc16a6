#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Keeps its Rect clear of the notch and the round corners of long screens.
class SafeArea : public Engine::Component {
public:
    /// How much further from each side things lie than on a desktop.
    static float Inset();

    void OnWake() override { OnLateFrame(); }
    void OnLateFrame() override;
};

}  // namespace Trekmont::UISystem
