/*
 * Maps key codes to what players see: a fixed text, an entry in KeybindsTable or, for the
 * remaining keys, the label that the keyboard gives; mouse buttons can also have a picture.
 */
#include "store/Game/Input/ShownNameOf.h"

#include "engine/app/Keyboard.h"

namespace Velmora::Inputs {

Engine::Wording ShownNameOf(Engine::KeyCode key) {
    using enum Engine::KeyCode;
    switch (key) {
        case None: return "";
        case Mouse0: return "LMB";
        case Mouse1: return "RMB";
        case Escape: return "Esc";
        case Return: return {"KeybindsTable", "Enter"};
        case LeftShift: return {"KeybindsTable", "Shift"};
        case LeftControl: return "Ctrl";
        case Space: return {"KeybindsTable", "Space"};
        case Delete: return {"KeybindsTable", "Delete"};
        default: return Engine::Keyboard::KeyLabel(key);
    }
}

std::string PictureOf(Engine::KeyCode key) {
    using enum Engine::KeyCode;
    switch (key) {
        case Mouse0: return "mouse-left";
        case Mouse1: return "mouse-right";
        // This button has a picture but no short name above, so its name comes from KeyLabel.
        case Mouse2: return "mouse-wheel";
        default: return "";
    }
}

}  // namespace Velmora::Inputs
