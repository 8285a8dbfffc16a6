#include "framework/UISystem/Gameplay/SurvivalBook/SurvivalBookUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::UISystem {

void SurvivalBookUI::OnAttachment() {
    m_SurvivalBook = GetModule<IWieldableSurvivalBookHandler>();
    m_SurvivalBook->onInspectionStarted.Add(this, &SurvivalBookUI::ShowUI);
    m_SurvivalBook->onInspectionEnded.Add(this, &SurvivalBookUI::HideUI);
    for (const auto& button : {m_Open, m_Close}) {
        button->OnClick.Add(this, [this] { m_SurvivalBook->ToggleInspection(); });
    }
}

/// The hands come up first.
void SurvivalBookUI::ShowUI() {
    constexpr float Opened = 0.3f;
    StopSequence(m_UIVisibilityToggler);
    m_UIVisibilityToggler = StartSequence(ShowLater(true, Opened));
}

void SurvivalBookUI::HideUI() {
    const auto* book = m_SurvivalBook->AttachedWieldable();
    StopSequence(m_UIVisibilityToggler);
    m_UIVisibilityToggler = StartSequence(ShowLater(false, book ? book->HolsterDuration() : 0));
}

Engine::Sequence SurvivalBookUI::ShowLater(bool show, float delay) {
    co_await Engine::Seconds(delay);
    m_Pages->Show(show);
}

}  // namespace Trekmont::UISystem
