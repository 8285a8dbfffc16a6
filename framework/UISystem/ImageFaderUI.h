#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class Component;
class Graphic;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Lets a picture flash up and fade again, as when the player is hurt.
class ImageFaderUI {
public:
    Engine::Ref<Engine::Graphic> m_Image;
    float m_MinAlpha = 0.4f;
    float m_FadeInSpeed = 25;
    float m_FadeOutSpeed = 0.3f;
    float m_FadeOutPause = 0.5f;  // seconds at full strength

    bool Fading() const { return fading; }
    Engine::Graphic* Image() const { return m_Image.Get(); }
    /// Runs on `host`, and must live as long as that does. Starts over when it is already under way.
    void DoFadeCycle(Engine::Component& host, float targetAlpha);

private:
    Engine::Sequence FadeCycle(float target);
    Engine::Sequence ApproachAlpha(float target, float speed);

    Engine::SequenceHandle m_FadeHandler;
    bool fading = false;
};

}  // namespace Trekmont::UISystem
