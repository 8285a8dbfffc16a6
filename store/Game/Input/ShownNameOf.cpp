#include "store/Game/Input/ShownNameOf.h"

namespace Velmora::Inputs {

std::string_view ShownNameOf(Engine::KeyCode key) {
    using enum Engine::KeyCode;
    switch (key) {
        case None: return "";
        case Mouse0: return "LMB";
        case Mouse1: return "RMB";
        case Escape: return "Esc";
        case Return: return "Enter";
        case LeftShift: return "Shift";
        default: return Engine::NameOf(key);
    }
}

std::string PictureOf(Engine::KeyCode key) {
    using enum Engine::KeyCode;
    switch (key) {
        case Mouse0: return "mouse-left";
        case Mouse1: return "mouse-right";
        case Mouse2: return "mouse-wheel";
        default: return "";
    }
}

}  // namespace Velmora::Inputs
