#pragma once

#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
}
namespace Trekmont {
class IInteractionHandler;
class IPauseHandler;
namespace WieldableSystem {
class ICrosshairHandler;
class IUseHandler;
class IWieldable;
}  // namespace WieldableSystem
}  // namespace Trekmont

namespace Trekmont::UISystem {

class CrosshairUI;

/// The mark in the middle of the view, and the circle around it when there is something to use. Both are hidden while
/// the player is busy with a screen.
class CrosshairManagerUI : public PlayerUIBehaviour {
public:
    Engine::Ref<CrosshairUI> m_DefaultCrosshair;
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::SceneObject> m_crosshairCircle;
    float m_CrosshairAlpha = 0.7f;
    float m_AlphaLerpSpeed = 5;

    /// Shows the one with the nearest existing index; none below 0.
    void ChangeCrosshair(int crosshairIndex);
    void HideCrosshair();
    void ActiveCrossHair();

    void OnAttachment() override;
    void OnInterfaceUpdate() override;
    void OnEnable() override;

private:
    void SetupCrosshairs();
    void ActiveInterachCircle();
    /// Each held item has its own crosshair, which widens as its shots get less accurate.
    void OnWieldableChanged(WieldableSystem::IWieldable* wieldable);
    void OnWieldableUse();
    float Spread() const;
    bool CanEnableCrosshair() const;
    static bool PointsWithTheFinger();

    std::vector<Engine::Ref<CrosshairUI>> m_Crosshairs;
    Engine::Ref<CrosshairUI> m_CurrentCrosshair;
    bool isCovered = false;  // by a screen; changes to the held item show afterwards
    Engine::Ref<IPauseHandler> m_PauseHandler;
    Engine::Ref<IInteractionHandler> m_InteractionHandler;
    Engine::Ref<WieldableSystem::ICrosshairHandler> m_CrosshairHandler;
    Engine::Ref<WieldableSystem::IUseHandler> m_UseHandler;
};

}  // namespace Trekmont::UISystem
