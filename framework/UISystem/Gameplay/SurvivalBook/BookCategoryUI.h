#pragma once

#include "engine/core/Colour.h"
#include "framework/UISystem/SelectableUI.h"

namespace Engine {
class Label;
}

namespace Trekmont::UISystem {

/// A chapter's name in the menu of the book. Chosen, it stands out, and its page lies open.
class BookCategoryUI : public SelectableUI {
public:
    Engine::Ref<Engine::Label> m_CategoryNameText;
    Engine::Ref<Engine::SceneObject> m_CorrepondingContent;
    float m_SelectedFontSize = 15;
    Engine::Colour m_SelectedTextColor{1, 1, 1, 1};

    void Select() override;
    void Deselect() override;

    void OnWake() override;

private:
    void TakeOriginal();
    void WriteName(float fontSize, const Engine::Colour& colour, bool bold) const;

    float m_OriginalFontSize = 0;
    Engine::Colour m_OriginalTextColor;
    bool m_OriginalFontStyle = false;  // bold
    bool m_IsNameTextInitialized = false;
};

}  // namespace Trekmont::UISystem
