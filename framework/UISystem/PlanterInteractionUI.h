#pragma once

#include "engine/ui/Graphic.h"
#include "framework/UISystem/InteractionPanelUI.h"

namespace Trekmont::UISystem {

/// For a planter, which takes a while to water and to harvest. The scene that brings one names its class here.
class PlanterInteractionUI : public InteractionPanelUI {
public:
    Engine::Ref<Engine::Ring> m_InteractProgressImg;

    void SetInteractionProgress(float interactProgress) override {
        m_InteractProgressImg->fillAmount = interactProgress;
    }
};

}  // namespace Trekmont::UISystem
