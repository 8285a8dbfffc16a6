#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

/// For things that are only visible while a scene is put together, or that wait to be switched on.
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
