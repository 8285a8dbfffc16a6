#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Pointing.h"

namespace Casino {

/// The arm of a slot machine, which the player pulls with his finger.
class MachineArm : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Event<> OnTouched;
    Engine::Event<> OnPulled;  // the arm is down

    Engine::Ease armEase = Engine::Ease::BounceOut;
    bool isActive = false;  // the player sits there

    void MoveAndReset();
    void OnPointerDown(Engine::PointerEvent& event) override {
        if (isActive && event.button == 0) OnTouched();
    }

private:
    void ResetObject() { Swing(0); }
    Engine::Tween Swing(float degrees);
};

}  // namespace Casino
