#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Rect;
}

namespace Trekmont::UISystem {

/// Fades the panel on its object in and out, while its content rises into its place.
class PanelAnimator : public Engine::Component {
public:
    Engine::Ref<Engine::Rect> m_Content;  // may be none
    float m_ShowSpeed = 1, m_HideSpeed = 1;

    void Show();
    void Hide();
    /// At the end of "Hide".
    void HideAtOnce();

    void OnWake() override;

private:
    void Fade(float alpha, float seconds);

    float restsAt = 0;  // the height of the content
};

}  // namespace Trekmont::UISystem
