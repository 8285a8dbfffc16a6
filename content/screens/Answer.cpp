/*
 * Changes a finished button in place and returns the same reference; its style must already be
 * set, as it decides about Return.
 */
#include "content/screens/Answer.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Widgets.h"

namespace Velmora {

Engine::Button& AsAnswer(Engine::Button& button) {
    button.Owner().Add<Engine::StackItem>().grow = 1;
    if (button.style == Engine::ControlStyle::Primary) button.key = Engine::KeyCode::Return;
    return button;
}

}  // namespace Velmora
