#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Velmora::UI {

/// One line under the crosshair, where the eyes are, that says why something isn't done.
class RefusalLine : public Engine::Component {
public:
    inline static Engine::Ref<RefusalLine> Instance;

    Engine::Ref<Engine::CanvasGroup> group;
    Engine::Ref<Engine::Label> text;
    Trekmont::SoundPlayer warningSound;

    void Show(const Engine::Wording& reason, bool playWarningSound);
    void Hide();
    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnFrame() override;

private:
    static constexpr float Fading = 0.25f;  // seconds
    float left = 0;
};

}  // namespace Velmora::UI
