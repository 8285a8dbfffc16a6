#pragma once

#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
}

namespace Trekmont::WieldableSystem {

/// What is seen through a scope: one picture for each kind of glass.
class ScopeUI : public UISystem::PlayerUIBehaviour {
public:
    inline static Engine::Ref<ScopeUI> Instance;

    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    std::vector<Engine::Ref<Engine::SceneObject>> m_Scopes;
    Engine::Ref<Engine::CanvasGroup> m_Covered;  // what would lie over them, and is hidden meanwhile; may be none

    /// Appears after a delay, at that speed a second. Without a screen for scopes, both do nothing.
    static void EnableScope(int scopeIndex, float enableDelay, float lerpSpeed);
    static void DisableScope(float lerpSpeed);

    void OnAttachment() override;
    void OnDetachment() override;
    void OnInterfaceUpdate() override;

private:
    void EnableScopeUI(int index, float enableDelay, float lerpSpeed);
    void DisableScopeUI(float lerpSpeed);
    /// -1: none.
    void ShowScope(int index);

    int m_CurrentScopeIndex = -1;
    bool m_EnableScope = false;  // as soon as it is time
    float m_EnableTime = 0;
    float m_LerpSpeed = 0;
    float m_TargetAlpha = 0;
};

}  // namespace Trekmont::WieldableSystem
