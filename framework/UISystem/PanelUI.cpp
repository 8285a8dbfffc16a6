#include "framework/UISystem/PanelUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"

namespace Trekmont::UISystem {

Engine::CanvasGroup* PanelUI::CanvasGroup() {
    if (!m_CanvasGroup) m_CanvasGroup = Owner().GetInChildren<Engine::CanvasGroup>(Engine::Inactive::Include);
    return m_CanvasGroup.Get();
}

void PanelUI::OnStart() {
    if (isVisible) return;  // somebody was quicker
    if (m_ShowOnStart) Show(true);
    else Appear(false);
}

void PanelUI::Show(bool show) {
    if (isVisible == show) return;
    isVisible = show;
    Appear(show);
    onToggled(show);
    (show ? m_ShowAudio : m_HideAudio).Play2D();
}

void PanelUI::Appear(bool shown) {
    auto* group = CanvasGroup();
    if (!group) return;
    group->alpha = shown ? 1.0f : 0.0f;
    group->blocksPointer = shown;
}

void PanelUI::NewGameClicked() {
    if (!m_IsLoading) StartSequence(LoadStore());
}

Engine::Sequence PanelUI::LoadStore() {
    m_IsLoading = true;
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(true, 0.15f, 1, 1);
    co_await Engine::Seconds(m_LoadDelay);
    if (auto* levels = LevelManager::Instance()) levels->LoadScene(NameFromIndex(LevelManager::StoreScene));
}

std::string PanelUI::NameFromIndex(int buildIndex) {
    const auto path = Engine::Scenes::NameOf(buildIndex);
    const auto name = path.substr(path.rfind('/') + 1);  // past the end wraps to the beginning
    return name.substr(0, name.rfind('.'));
}

}  // namespace Trekmont::UISystem
