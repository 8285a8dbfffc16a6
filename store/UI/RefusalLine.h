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

/// One line under the crosshair that says why the player can't do something.
class RefusalLine : public Engine::Component {
public:
    inline static Engine::Ref<RefusalLine> Instance;

    Engine::Ref<Engine::CanvasGroup> group;
    Engine::Ref<Engine::Label> text;
    /// Other texts at the crosshair. While one of them is below it, this line moves under it.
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
