#pragma once

#include "engine/core/Event.h"
#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}

namespace Velmora::UI {

class LogoAnimation;

/// The developers' splash screen, once per run. Hides its object at the end.
class ZumoLogo : public Engine::Component {
public:
    inline static Engine::Static<bool> gameOpenedFirstTime{false};

    Engine::Ref<Engine::CanvasGroup> zumoLogoParentCanvasGroup;
    Engine::Ref<Engine::CanvasGroup> blackImageCanvasGroup;
    Engine::Ref<LogoAnimation> animator;
    Engine::Event<> OnHidden;

    void OnStart() override;

private:
    void OnEndZumoLogoAnimation();
    void Hide();
};

}  // namespace Velmora::UI
