/*
 * Keeps a target alpha apart from the visible one, so that the start and end of carrying only set
 * a goal and the interface update does the fading.
 */
#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine
namespace Trekmont {
class IObjectCarryController;
}

namespace Trekmont::UISystem {

/// How much the player has in his arms.
class ObjectCarryInfoUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Image> m_Icon;
    Engine::Ref<Engine::Label> m_Count;
    // Of the alpha, a second: a full fade takes about 0.14 s.
    float m_AlphaLerpSpeed = 7;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnObjectCarryStart() { m_TargetAlpha = 1; }
    void OnObjectCarryEnd() { m_TargetAlpha = 0; }
    void OnCarriedCountChanged(int count);

    // Starts at 0, so the display stays out of sight until something is carried.
    float m_TargetAlpha = 0;
    Engine::Ref<IObjectCarryController> m_ObjectCarry;
};

}  // namespace Trekmont::UISystem
