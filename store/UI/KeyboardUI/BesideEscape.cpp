/*
 * Moves the rect left while the player isn't using touch; only the change since the last frame is
 * applied, so nothing adds up.
 */
#include "store/UI/KeyboardUI/BesideEscape.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {

void BesideEscape::OnLateFrame() {
    const float room = Engine::Input::UsesTouch() ? 0 : KeyCap::EscapeRoom;
    Owner().Get<Engine::Rect>()->anchoredPosition.x -= room - std::exchange(moved, room);
}

}  // namespace Velmora
