#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

/// For what only shows while a scene is put together, or waits for somebody to switch it on.
class ObjectDisabler : public Engine::Component {
public:
    enum class DisableMethod : int { OnAwake, OnStart };
    DisableMethod m_DisableMethod = DisableMethod::OnAwake;

    void OnWake() override {
        if (m_DisableMethod == DisableMethod::OnAwake) Owner().SetActive(false);
    }
    void OnStart() override {
        if (m_DisableMethod == DisableMethod::OnStart) Owner().SetActive(false);
    }
};

}  // namespace Trekmont
