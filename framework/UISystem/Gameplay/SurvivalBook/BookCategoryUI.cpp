/*
 * Switches a chapter's page on and off together with the look of its name. The label's own look is
 * read once, before the first change, and Deselect puts it back.
 */
#include "framework/UISystem/Gameplay/SurvivalBook/BookCategoryUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"

namespace Trekmont::UISystem {

void BookCategoryUI::OnWake() {
    SelectableUI::OnWake();
    TakeOriginal();
}

/// Its group may select or deselect it before it wakes.
void BookCategoryUI::TakeOriginal() {
    // Later calls must not read the label again, as it may have the selected look by then. With a
    // label of size 12 and a selected size of 15, a second reading after Select would keep 15, and
    // Deselect could never return to 12.
    if (std::exchange(m_IsNameTextInitialized, true)) return;
    m_OriginalFontSize = m_CategoryNameText->fontSize;
    m_OriginalTextColor = m_CategoryNameText->colour;
    m_OriginalFontStyle = m_CategoryNameText->bold;
}

void BookCategoryUI::WriteName(float fontSize, const Engine::Colour& colour, bool bold) const {
    m_CategoryNameText->fontSize = fontSize;
    m_CategoryNameText->colour = colour;
    m_CategoryNameText->bold = bold;
}

void BookCategoryUI::Select() {
    TakeOriginal();
    SelectableUI::Select();
    WriteName(m_SelectedFontSize, m_SelectedTextColor, true);
    m_CorrepondingContent->SetActive(true);
}

void BookCategoryUI::Deselect() {
    TakeOriginal();
    SelectableUI::Deselect();
    WriteName(m_OriginalFontSize, m_OriginalTextColor, m_OriginalFontStyle);
    m_CorrepondingContent->SetActive(false);
}

}  // namespace Trekmont::UISystem
