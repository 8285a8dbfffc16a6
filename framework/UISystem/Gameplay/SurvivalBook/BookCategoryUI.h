#pragma once

#include "framework/UISystem/SelectableUI.h"

namespace Engine {
class Label;
}

namespace Trekmont::UISystem {

/// A chapter's name in the menu of the book. Chosen, it is written larger, and its page lies open.
class BookCategoryUI : public SelectableUI {
public:
    Engine::Ref<Engine::Label> m_CategoryNameText;
    Engine::Ref<Engine::SceneObject> m_CorrepondingContent;
    float m_SelectedFontSize = 22;

    void Select() override;
    void Deselect() override;

    void OnWake() override;

private:
    float m_OriginalFontSize = 0;
};

}  // namespace Trekmont::UISystem
