/*
 * Shows and hides a panel through its animator, or by setting the alpha where there is none, and
 * lets it block the pointer only while shown. Show does nothing if the state is already right;
 * otherwise it tells the listeners and plays a sound, which ResetToDefault leaves out. A new game
 * is started from here too, by covering the screen and then loading the store scene.
 */
#include "framework/UISystem/PanelUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/PanelAnimator.h"

namespace Trekmont::UISystem {

Engine::CanvasGroup* PanelUI::CanvasGroup() {
    if (!m_CanvasGroup) m_CanvasGroup = Owner().GetInChildren<Engine::CanvasGroup>(Engine::Inactive::Include);
    return m_CanvasGroup.Get();
}

void PanelUI::OnStart() {
    RefreshAnimationSpeeds();
    if (isVisible) return;  // something has shown it already
    if (m_ShowOnStart) Show(true);
    else ResetToDefault();
}

void PanelUI::Show(bool show) {
    if (isVisible == show) return;
    if (m_Animator) show ? m_Animator->Show() : m_Animator->Hide();
    else SetAlpha(show ? 1.0f : 0.0f);
    SetIsInteractable(show);
    // Set before the event, so that listeners asking IsVisible get the new state.
    isVisible = show;
    onToggled(show);
    (show ? m_ShowAudio : m_HideAudio).Play2D();
}

void PanelUI::SetAlpha(float alpha) {
    if (auto* group = CanvasGroup()) group->alpha = alpha;
}

void PanelUI::SetIsInteractable(bool value) {
    if (auto* group = CanvasGroup()) group->blocksPointer = value;
    isInteractable = value;
}

void PanelUI::ResetToDefault() {
    if (m_Animator) m_Animator->HideAtOnce();
    else SetAlpha(0);
    SetIsInteractable(false);
    isVisible = false;
}

void PanelUI::RefreshAnimationSpeeds() {
    if (!m_Animator) return;
    m_Animator->m_ShowSpeed = m_ShowSpeed;
    m_Animator->m_HideSpeed = m_HideSpeed;
}

void PanelUI::NewGameClicked() {
    if (!m_IsLoading) StartSequence(LoadStore());
}

Engine::Sequence PanelUI::LoadStore() {
    // Stays set, so further clicks start no second load.
    m_IsLoading = true;
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(true, 0.15f, 1, 1);
    co_await Engine::Seconds(m_LoadDelay);
    if (auto* levels = LevelManager::Instance()) levels->LoadScene(NameFromIndex(LevelManager::StoreScene));
}

std::string PanelUI::NameFromIndex(int buildIndex) {
    const auto path = Engine::Scenes::NameOf(buildIndex);
    // "Scenes/Store.scene" gives "Store.scene" and then "Store"; without a dot the whole rest
    // stays.
    const auto name = path.substr(path.rfind('/') + 1);  // without a slash, npos + 1 is 0
    return name.substr(0, name.rfind('.'));
}

}  // namespace Trekmont::UISystem
