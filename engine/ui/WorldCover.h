#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Goes beside the CanvasGroup of an opaque picture that fills the screen. While that is fully opaque, the world behind
/// it is drawn only now and then: loading goes on several times faster on a weak machine.
class WorldCover : public Component {
public:
    static bool HidesWorld();

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
