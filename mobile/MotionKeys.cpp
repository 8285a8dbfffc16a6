/*
 * Forwards presses and releases of three keys to the motion input's buttons, and shows on two of
 * the keys what those buttons report.
 */
#include "mobile/MotionKeys.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

using Trekmont::MovementSystem::MotionButton;
using Trekmont::MovementSystem::PlayerMotionInput;

void MotionKeys::OnAttachment() {
    auto& legs = *Player()->Object().Get<PlayerMotionInput>();
    const auto wire = [&](auto& key, MotionButton& button) {
        // The handler refers to the button inside the motion input, not to a local of this method,
        // so it stays valid after attachment.
        key->OnDown.Add(&legs, [&button] { button.Press(true); });
        key->OnUp.Add(&legs, [&button] { button.Press(false); });
    };
    wire(run, legs.m_RunInputValue);
    wire(crouch, legs.m_CrouchInputValue);
    wire(jump, legs.m_JumpInputValue);
}

/// Keys that a tap has switched on stay lit.
void MotionKeys::OnInterfaceUpdate() {
    const auto& legs = *Player()->Object().Get<PlayerMotionInput>();
    // Asked anew at each update, so the light also follows a request that ended without this key.
    run->button->SetSelected(legs.m_RunInputValue.IsRequested());
    crouch->button->SetSelected(legs.m_CrouchInputValue.IsRequested());
}

}  // namespace Velmora
