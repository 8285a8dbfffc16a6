#pragma once

#include "engine/ui/LookArea.h"

namespace Velmora {

/// Where the player drags a finger to look around; several fingers add up. It also shows the day's one advertisement
/// between customers: after an hour that is drawn anew each day, as soon as the player's hands are free.
class FP_Lookpad : public Engine::LookArea {
public:
    /// How far the fingers went in this frame, in pixels; x right, y down.
    Engine::Vec2 LookInput() const;
    bool IsPressed() const { return fingers > 0; }
    /// For a new day.
    void SetHourValue();

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;

    void OnWake() override;
    void OnStart() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void FollowFingers();
    void LetGo();
    void ShowInterstitialWhenDue();
    int RandomHour() const;

    Engine::Vec2 touchInput{0};  // pixels a second
    Engine::Vec2 prevDelta{0};   // where the finger was in the last frame
    Engine::Vec2 dragInput{0};   // where it is now; other fingers add to it
    int fingers = 0;
    int hourValue = 0;
};

}  // namespace Velmora
