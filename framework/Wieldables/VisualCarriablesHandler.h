#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Wieldables/IVisualCarriablesHandler.h"

namespace Trekmont::WieldableSystem {

/// Shows in the arms as many of its objects as are carried.
class VisualCarriablesHandler : public Engine::Component, public IVisualCarriablesHandler {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> m_VisualObjects;

    void UpdateVisuals(int carriedCount) override;

    void OnWake() override { UpdateVisuals(0); }
};

}  // namespace Trekmont::WieldableSystem
