#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// A scene's meeting point for actions. The first one stays it.
class ZumoActionManager : public Engine::Component {
public:
    inline static Engine::Ref<ZumoActionManager> Instance;

    void OnWake() override {
        if (!Instance) Instance = this;
    }
};

}  // namespace Velmora
