/*
 * Moves its object by the difference between the room needed now and the room already made, so
 * that repeated frames don't add up.
 */
#include "store/UI/KeyboardUI/ShiftsForEscapeKey.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {

void ShiftsForEscapeKey::OnLateFrame() {
    const float room = Engine::Input::UsesTouch() ? 0 : KeyCap::EscapeKeyWidth;
    auto& place = *Owner().Get<Engine::Rect>();
    // Going from keys to touch gives 0 minus the key's width, which takes back the earlier shift.
    const float further = room - std::exchange(moved, room);
    // Moves away from the edge it is anchored to: rightwards in the left half, leftwards
    // otherwise.
    place.anchoredPosition.x += place.anchorMin.x < 0.5f ? further : -further;
}

}  // namespace Velmora
