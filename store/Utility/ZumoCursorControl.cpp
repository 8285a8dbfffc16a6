#include "store/Utility/ZumoCursorControl.h"

#include "engine/input/Input.h"

namespace Velmora::Utility {

bool ZumoCursorControl::IsCursorVisible() { return !IsCursorLocked(); }
bool ZumoCursorControl::IsCursorLocked() { return Engine::Input::IsMouseCaptured(); }

void ZumoCursorControl::LockCursor(bool value) {
    if (!value && IsCursorLocked()) previousLockMode = LockMode::Locked;
}

}  // namespace Velmora::Utility
