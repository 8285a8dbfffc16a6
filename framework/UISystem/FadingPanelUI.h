#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
}

namespace Trekmont::UISystem {

/// A panel that fades in and out beside what the player looks at.
class FadingPanelUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;

    void OnInterfaceUpdate() override;

protected:
    virtual bool IsShown() const = 0;
};

}  // namespace Trekmont::UISystem
