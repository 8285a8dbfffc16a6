/*
 * Measures how far the player is from where he was first seen, and shows the hint only while he is
 * near, on foot, free to act and not using touch. Once he has gone far enough, it hides the hint
 * and disables itself.
 */
#include "store/UI/KeyboardUI/WalkHint.h"

#include "engine/input/Input.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

void WalkHint::OnFrame() {
    constexpr float AFewSteps = 2;
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* keys = Inputs::InputManager::Instance.Get();
    if (!player || !keys) return;
    const auto place = player->Owner().Position();
    // Taken on the first frame that has both a player and an input manager.
    if (!start) start = place;
    // This is the straight distance from the start, so walking in a small circle doesn't count.
    const bool walked = glm::distance(place, *start) > AFewSteps;
    const bool isOnFoot = player->Owner().Get<Engine::CharacterController>()->Enabled();  // not driving
    hint->SetShown(!walked && isOnFoot && keys->IsFree() && !Engine::Input::UsesTouch());
    // Comes after SetShown, which has to hide the hint one last time.
    if (walked) return SetEnabled(false);
    using enum Inputs::InputKeyType;
    auto& shown = hint->Owner().Get<KeyCap>()->keys;
    // Rebuilt each frame, so new bindings show at once; without clearing, four more keys would
    // pile up every time.
    shown.clear();
    for (const auto way : {WalkForward, WalkLeft, WalkBack, WalkRight}) {
        shown.push_back(keys->GetInputKeycodeByType(way));
    }
}

}  // namespace Velmora
