#pragma once

#include <string>

#include "engine/input/KeyCode.h"

struct SDL_Keysym;

namespace Engine {

/// The keyboard that the player has. Letters, figures and signs count by their place, as on an American one: so the
/// hand that walks lies the same way on a French keyboard, and an Arabic one has these keys at all.
class Keyboard {
public:
    /// None for a key that the game doesn't know.
    static KeyCode KeyOf(const SDL_Keysym& pressed);
    /// For shortcuts, which go by the letter.
    static KeyCode KeyWith(char letter);
    /// What the player reads on it; its name if that says more.
    static std::string PrintedOn(KeyCode key);
    /// Whether the device shows one by itself while the player types, as phones do.
    static bool IsOnScreen();
};

}  // namespace Engine
