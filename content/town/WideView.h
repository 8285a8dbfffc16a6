#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// On a camera. Narrow screens keep the height of its view; this widens it, so that nothing is cut off at the sides.
class WideView : public Engine::Component {
public:
    float neededWidth = 1.6f;  // the screen's width as a multiple of its height

    void OnWake() override;
    void OnFrame() override;

private:
    float fieldOfView = 0;  // on a wide screen
};

}  // namespace Velmora
