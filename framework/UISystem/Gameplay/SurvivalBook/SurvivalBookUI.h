#pragma once

#include "framework/Input/Focus.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}
namespace Trekmont {
class ChildOfConstraint;
class IWieldableSurvivalBookHandler;
}  // namespace Trekmont

namespace Trekmont::UISystem {

class PanelUI;

/// What is written in the book in the player's hands: chapters on the left, the chosen one on the right. For players
/// who read from the right, it is the other way round.
class SurvivalBookUI : public PlayerUIBehaviour {
public:
    // One for each of the two open pages. They lie on the book, and move with it.
    Engine::Ref<ChildOfConstraint> m_MenuCanvas, m_ContentCanvas;
    Engine::Ref<PanelUI> m_Pages;  // what belongs to the open book, but isn't written in it
    Engine::Ref<Engine::Button> m_Open, m_Close;

    void OnWake() override;
    void OnAttachment() override;

private:
    void ShowUI();
    void HideUI();
    Engine::Sequence ShowLater(bool show, float delay);
    void LayOnPages() const;
    void Show(bool value);

    Engine::Ref<IWieldableSurvivalBookHandler> m_SurvivalBook;
    Engine::Vec3 menuScale{1}, contentScale{1};  // as authored; a hidden page has none
    Engine::SequenceHandle m_UIVisibilityToggler;
    Focus::Hold view;  // clear of everything else
};

}  // namespace Trekmont::UISystem
