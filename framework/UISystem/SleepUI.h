#pragma once

#include <vector>

#include "engine/animation/Curve.h"
#include "engine/core/Gradient.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Label;
class Rect;
class Template;
}  // namespace Engine

namespace Trekmont {
class ISleepHandler;
}

namespace Trekmont::UISystem {

class PlayerUIGameplayParent;

/// The night: the time, and a strip on which the hours pass by, with the current one in the middle.
class SleepUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Rect> m_Content;        // comes up with the night, and goes down with it
    Engine::Ref<PlayerUIGameplayParent> m_Hud;  // hidden while the player lies down; may be none
    float m_MaxCanvasAlpha = 1;
    float m_CanvasLerpSpeed = 3;
    Engine::Ref<Engine::Label> m_CurrentTimeText;
    Engine::Ref<Engine::Rect> m_BackgroundRect;  // the strip
    Engine::Ref<const Engine::Template> m_TimeTextTemplate;
    int m_NumberOfTemplates = 4;  // hours that are seen on either side
    // By the distance from the middle, 1 at either end.
    Engine::Curve m_TextSizeOverDistance, m_TextYPositionOverDistance;
    Engine::Gradient m_TextColorOverDistance;

    void OnAttachment() override;

private:
    Engine::Sequence ShowTheNight();
    void ShowTime() const;

    float m_BackgroundRectHalfSize = 0;
    std::vector<Engine::Ref<Engine::Label>> m_TimeTexts;
    Engine::Ref<ISleepHandler> m_SleepHandler;
    Engine::SequenceHandle night;
};

}  // namespace Trekmont::UISystem
