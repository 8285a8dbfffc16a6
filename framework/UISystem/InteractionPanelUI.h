#pragma once

#include "framework/UISystem/FadingPanelUI.h"
#include "framework/UISystem/IInteractableInfoDisplayer.h"

namespace Trekmont::UISystem {

/// The base of displayers that have a panel to themselves. On its own it displays no kind of thing, so it isn't used.
class InteractionPanelUI : public FadingPanelUI, public IInteractableInfoDisplayer {
public:
    const Kinds& InteractableTypes() const override { return m_InteractableTypes; }
    void ShowInfo(IInteractable&) override { m_IsVisible = true; }
    void UpdateInfo(IInteractable&) override {}
    void SetInteractionProgress(float) override {}
    void HideInfo() override { m_IsVisible = false; }

protected:
    bool IsShown() const override { return m_IsVisible; }

private:
    inline static const Kinds m_InteractableTypes;
    bool m_IsVisible = false;
};

}  // namespace Trekmont::UISystem
