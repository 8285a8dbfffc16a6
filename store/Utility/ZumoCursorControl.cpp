/*
 * Derives both locked and visible from whether the mouse is captured, so they are opposites.
 */
#include "store/Utility/ZumoCursorControl.h"

#include "engine/input/Input.h"

namespace Velmora::Utility {

bool ZumoCursorControl::isCursorVisible() { return !isCursorLocked(); }
bool ZumoCursorControl::isCursorLocked() { return Engine::Input::IsMouseCaptured(); }

void ZumoCursorControl::LockCursor(bool value) {
    using Engine::Input;
    // Comes before CaptureMouse, which can change what isCursorLocked returns.
    if (!value && isCursorLocked()) previousLockMode = LockMode::Locked;
    if (!Input::UsesTouch()) Input::CaptureMouse(value);
}

}  // namespace Velmora::Utility
