#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Velmora::UI {

/// The hanger drops onto the rail, and the name appears below it.
class LogoAnimation : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> hanger;
    Engine::Ref<Engine::SceneObject> lettering;
    Engine::Event<> OnEnded;

    void Play();

    void OnWake() override;
};

}  // namespace Velmora::UI
