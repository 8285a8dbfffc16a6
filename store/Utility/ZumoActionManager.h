#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Only makes itself available; the first one counts.
class ZumoActionManager : public Engine::Component {
public:
    inline static Engine::Ref<ZumoActionManager> Instance;

    void OnWake() override {
        if (!Instance) Instance = this;
    }
};

}  // namespace Velmora
