#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Wieldables/IVisualCarriablesHandler.h"

namespace Trekmont::WieldableSystem {

/// Shows as many of its objects as are carried.
class VisualCarriablesHandler : public Engine::Component, public IVisualCarriablesHandler {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> m_VisualObjects;

    Wieldable* AttachedWieldable() const override;
    void SetAttachedWieldable(Wieldable& wieldable) override;
    void UpdateVisuals(int carriedCount) override;

    void OnWake() override { UpdateVisuals(0); }

private:
    Engine::Ref<Wieldable> attachedWieldable;
};

}  // namespace Trekmont::WieldableSystem
