#pragma once

#include <string>

#include "engine/input/KeyCode.h"

struct SDL_Keysym;

namespace Engine {

/// The player's keyboard. Letters, digits and punctuation are named by their position on an American one: so the keys
/// for walking lie the same way on a French keyboard, and exist on an Arabic one.
class Keyboard {
public:
    /// None for a key that the game doesn't know.
    static KeyCode KeyOf(const SDL_Keysym& pressed);
    /// The key that types a letter, for shortcuts.
    static KeyCode KeyWith(char letter);
    /// The label on the player's key; its name if that says more.
    static std::string KeyLabel(KeyCode key);
    /// Whether the device shows a keyboard on the screen while the player types, as phones do.
    static bool IsOnScreen();
};

}  // namespace Engine
