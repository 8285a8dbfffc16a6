#include "framework/UISystem/Gameplay/SurvivalBook/BookCategoryUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"

namespace Trekmont::UISystem {

void BookCategoryUI::OnWake() {
    SelectableUI::OnWake();
    m_OriginalFontSize = m_CategoryNameText->fontSize;
}

void BookCategoryUI::Select() {
    SelectableUI::Select();
    m_CategoryNameText->fontSize = m_SelectedFontSize;
    m_CorrepondingContent->SetActive(true);
}

void BookCategoryUI::Deselect() {
    SelectableUI::Deselect();
    m_CategoryNameText->fontSize = m_OriginalFontSize;
    m_CorrepondingContent->SetActive(false);
}

}  // namespace Trekmont::UISystem
