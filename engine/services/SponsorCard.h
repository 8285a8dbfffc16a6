#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {

class Label;
class Ring;

/// An advertisement over the whole screen. It can be closed at any time, but a reward takes the whole countdown, which
/// runs in real time since the game is paused meanwhile.
class SponsorCard : public Component {
public:
    enum class Kind { Interstitial, Rewarded };
    static constexpr float Countdown = 5;

    static SponsorCard& Open(Kind kind);
    /// The small banner at the foot of the screen.
    static SceneObject& AddBanner();

    /// Tells whether the countdown had ended.
    Event<bool> OnClosed;
    void Close();

    void OnFrame() override;

private:
    void Build();
    void ShowTime();

    Kind kind = Kind::Interstitial;
    float left = Countdown;
    Ref<Ring> ring;
    Ref<Label> seconds;
    Ref<Label> note;
};

}  // namespace Engine
