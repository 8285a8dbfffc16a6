#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}
namespace Trekmont {
class IWieldableSurvivalBookHandler;
}

namespace Trekmont::UISystem {

class PanelUI;

/// The pages of the book in the player's hands: chapters on the left, the chosen one on the right.
class SurvivalBookUI : public PlayerUIBehaviour {
public:
    Engine::Ref<PanelUI> m_Pages;
    Engine::Ref<Engine::Button> m_Open, m_Close;

    void OnAttachment() override;

private:
    void ShowUI();
    void HideUI();
    Engine::Sequence ShowLater(bool show, float delay);

    Engine::Ref<IWieldableSurvivalBookHandler> m_SurvivalBook;
    Engine::SequenceHandle m_UIVisibilityToggler;
};

}  // namespace Trekmont::UISystem
