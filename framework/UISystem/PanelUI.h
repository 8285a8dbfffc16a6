#pragma once

#include <string>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class CanvasGroup;
}  // namespace Engine

namespace Trekmont::UISystem {

class PanelAnimator;

/// A menu or a page that is shown and hidden as a whole. Author it transparent: it begins hidden unless it is to be
/// shown at the start.
class PanelUI : public Engine::Component {
public:
    Engine::Event<bool> onToggled;

    bool m_ShowOnStart = false;
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;  // else the first one at or below the panel
    Engine::Ref<PanelAnimator> m_Animator;           // without one it is there at once
    float m_ShowSpeed = 1;
    float m_HideSpeed = 1;
    SoundPlayer m_ShowAudio;
    SoundPlayer m_HideAudio;
    float m_LoadDelay = 2;  // seconds that the screen has to turn black in

    void Show(bool show);
    bool IsVisible() const { return isVisible; }
    bool IsInteractable() const { return isInteractable; }
    void SetIsInteractable(bool value);
    /// Hides it without a sound or an event.
    void ResetToDefault();
    void RefreshAnimationSpeeds();
    Engine::CanvasGroup* CanvasGroup();

    /// Leads into the store, as a new game.
    void NewGameClicked();
    /// The scene's bare name.
    static std::string NameFromIndex(int buildIndex);

    void OnStart() override;

private:
    void SetAlpha(float alpha);
    Engine::Sequence LoadStore();

    bool isVisible = false;
    bool isInteractable = false;
    bool m_IsLoading = false;
};

}  // namespace Trekmont::UISystem
