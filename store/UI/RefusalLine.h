#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class CanvasGroup;
class Label;
class Rect;
}  // namespace Engine

namespace Velmora::UI {

/// One line under the crosshair, where the eyes are, that says why something isn't done.
class RefusalLine : public Engine::Component {
public:
    inline static Engine::Ref<RefusalLine> Instance;

    Engine::Ref<Engine::CanvasGroup> group;
    Engine::Ref<Engine::Label> text;
    /// What else is told at the crosshair. As long as it stands below it, this stands under that.
    std::vector<Engine::Ref<Engine::Rect>> neighbours;
    Trekmont::SoundPlayer warningSound;

    void Show(const Engine::Wording& reason, bool playWarningSound);
    void Hide();
    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnFrame() override;

private:
    float Height() const;

    static constexpr float Fading = 0.25f;  // seconds
    float left = 0;
};

}  // namespace Velmora::UI
