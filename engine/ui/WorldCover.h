#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Beside the CanvasGroup of an opaque picture that fills the screen. While it is quite opaque, the world behind it is
/// drawn only now and then: loading goes on several times faster on a weak machine.
class WorldCover : public Component {
public:
    static bool HidesWorld();

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
