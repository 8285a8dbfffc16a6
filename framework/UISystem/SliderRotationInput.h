#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Lets the mouse wheel move the slider on its object.
class SliderRotationInput : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Trekmont::UISystem
