/*
 * Puts two canvases on the open pages of the held book while the player inspects it. OnAttachment
 * hides them, finds the book and ties its inspection events to ShowUI and HideUI, while both
 * buttons toggle the inspection itself. Showing and hiding each wait in a sequence first, and both
 * use the same handle, so that a later request replaces the one still waiting.
 */
#include "framework/UISystem/Gameplay/SurvivalBook/SurvivalBookUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Widgets.h"
#include "framework/SceneHelpers/ChildOfConstraint.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::UISystem {

void SurvivalBookUI::OnWake() {
    // Has to be read before Show runs for the first time, because Show(false) sets both scales to
    // zero.
    menuScale = m_MenuCanvas->Owner().LocalScale();
    contentScale = m_ContentCanvas->Owner().LocalScale();
}

void SurvivalBookUI::OnAttachment() {
    Show(false);
    m_SurvivalBook = GetModule<IWieldableSurvivalBookHandler>();
    if (!m_SurvivalBook) return;
    WhileAttached(m_SurvivalBook->onInspectionStarted, this, &SurvivalBookUI::ShowUI);
    WhileAttached(m_SurvivalBook->onInspectionEnded, this, &SurvivalBookUI::HideUI);
    for (const auto& button : {m_Open, m_Close}) {
        WhileAttached(button->OnClick, this, [this] { m_SurvivalBook->ToggleInspection(); });
    }
}

/// The hands come up first.
void SurvivalBookUI::ShowUI() {
    constexpr float Opened = 0.3f;
    LayOnPages();
    view = Focus::Hide(ViewParts::All());
    // A hide from the last closing may still be waiting, and would blank the pages of the reopened
    // book.
    StopSequence(m_UIVisibilityToggler);
    m_UIVisibilityToggler = StartSequence(ShowLater(true, Opened));
}

void SurvivalBookUI::LayOnPages() const {
    auto *first = m_SurvivalBook->LeftPages(), *second = m_SurvivalBook->RightPages();
    if (Engine::Localisation::Selected().rightToLeft) std::swap(first, second);
    m_MenuCanvas->m_Parent = first;
    m_ContentCanvas->m_Parent = second;
}

void SurvivalBookUI::HideUI() {
    const auto* book = m_SurvivalBook->AttachedWieldable();
    view = {};
    m_Pages->Show(false);  // the player may press the next key while the book is still on its way down
    StopSequence(m_UIVisibilityToggler);
    // Without a wieldable the delay is 0; otherwise the pages stay on the book until it is
    // holstered.
    m_UIVisibilityToggler = StartSequence(ShowLater(false, book ? book->HolsterDuration() : 0));
}

Engine::Sequence SurvivalBookUI::ShowLater(bool show, float delay) {
    co_await Engine::Seconds(delay);
    Show(show);
}

void SurvivalBookUI::Show(bool value) {
    const float size = value ? 1.0f : 0.0f;
    m_MenuCanvas->Owner().SetLocalScale(menuScale * size);
    m_ContentCanvas->Owner().SetLocalScale(contentScale * size);
    m_Pages->Show(value);
}

}  // namespace Trekmont::UISystem
