/*
 * Translates SDL's keys into KeyCode and finds the label for a key. KeyAt goes by position and
 * covers letters, digits and punctuation; what it doesn't know goes to KeyNumbered, which looks at
 * SDL's key number instead. KeyLabel takes the opposite way: CharacterOn searches for the position
 * that KeyAt maps to the key, and asks SDL what is typed there.
 */
#include "engine/app/Keyboard.h"

#include <SDL.h>

#include <algorithm>

namespace Engine {
namespace {

struct Place {
    SDL_Scancode place;
    KeyCode key;
};
// 0 stands here because SDL's positions run from 1 to 9 and then 0, so it can't be counted up from
// Alpha1 like the others.
constexpr Place Signs[] = {
    {SDL_SCANCODE_0, KeyCode::Alpha0},
    {SDL_SCANCODE_MINUS, KeyCode::Minus},
    {SDL_SCANCODE_EQUALS, KeyCode::Equals},
    {SDL_SCANCODE_LEFTBRACKET, KeyCode::LeftBracket},
    {SDL_SCANCODE_RIGHTBRACKET, KeyCode::RightBracket},
    {SDL_SCANCODE_BACKSLASH, KeyCode::Backslash},
    {SDL_SCANCODE_SEMICOLON, KeyCode::Semicolon},
    {SDL_SCANCODE_APOSTROPHE, KeyCode::Quote},
    {SDL_SCANCODE_GRAVE, KeyCode::BackQuote},
    {SDL_SCANCODE_COMMA, KeyCode::Comma},
    {SDL_SCANCODE_PERIOD, KeyCode::Period},
    {SDL_SCANCODE_SLASH, KeyCode::Slash},
};

KeyCode After(KeyCode first, int steps) { return static_cast<KeyCode>(static_cast<int>(first) + steps); }

/// None for keys that type no character.
KeyCode KeyAt(SDL_Scancode place) {
    if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z) return After(KeyCode::A, place - SDL_SCANCODE_A);
    if (place >= SDL_SCANCODE_1 && place <= SDL_SCANCODE_9) return After(KeyCode::Alpha1, place - SDL_SCANCODE_1);
    const auto* sign = std::ranges::find(Signs, place, &Place::place);
    return sign == std::end(Signs) ? KeyCode::None : sign->key;
}

/// The character at that position on the player's keyboard; 0 if unknown.
SDL_Keycode CharacterOn(KeyCode key) {
    // These bounds enclose every position that KeyAt knows; an entry added to Signs beyond the
    // slash would not be found.
    for (int place = SDL_SCANCODE_A; place <= SDL_SCANCODE_SLASH; ++place) {
        const auto code = static_cast<SDL_Scancode>(place);
        if (KeyAt(code) == key) return SDL_GetKeyFromScancode(code);
    }
    return 0;
}

KeyCode KeyNumbered(SDL_Keycode key) {
    if (key >= SDLK_F1 && key <= SDLK_F12) return After(KeyCode::F1, key - SDLK_F1);
    switch (key) {
        case SDLK_AC_BACK: return KeyCode::Escape;
        case SDLK_KP_ENTER: return KeyCode::KeypadEnter;
        case SDLK_UP: return KeyCode::UpArrow;
        case SDLK_DOWN: return KeyCode::DownArrow;
        case SDLK_RIGHT: return KeyCode::RightArrow;
        case SDLK_LEFT: return KeyCode::LeftArrow;
        case SDLK_INSERT: return KeyCode::Insert;
        case SDLK_HOME: return KeyCode::Home;
        case SDLK_END: return KeyCode::End;
        case SDLK_PAGEUP: return KeyCode::PageUp;
        case SDLK_PAGEDOWN: return KeyCode::PageDown;
        case SDLK_RSHIFT: return KeyCode::RightShift;
        case SDLK_LSHIFT: return KeyCode::LeftShift;
        case SDLK_RCTRL: return KeyCode::RightControl;
        case SDLK_LCTRL: return KeyCode::LeftControl;
        case SDLK_RALT: return KeyCode::RightAlt;
        case SDLK_LALT: return KeyCode::LeftAlt;
        default: break;
    }
    // The rest are characters, and SDL numbers those as we do.
    const auto code = static_cast<KeyCode>(key);
    return key > 0 && key < 128 && NameOf(code) != "None" ? code : KeyCode::None;
}

}  // namespace

KeyCode Keyboard::KeyOf(const SDL_Keysym& pressed) {
    // On a French keyboard the key that types A lies where an American one has Q, so it becomes
    // KeyCode::Q.
    const auto key = KeyAt(pressed.scancode);
    return key == KeyCode::None ? KeyNumbered(pressed.sym) : key;
}

KeyCode Keyboard::KeyWith(char letter) {
    // On a German keyboard z is typed where an American one has Y, so this gives KeyCode::Y, just
    // as KeyOf does when that key is pressed.
    const auto key = KeyAt(SDL_GetScancodeFromKey(letter));
    return key == KeyCode::None ? KeyNumbered(letter) : key;
}

std::string Keyboard::KeyLabel(KeyCode key) {
    // Digits skip the lookup, since a French keyboard types other signs on that row without Shift.
    if (key >= KeyCode::Alpha0 && key <= KeyCode::Alpha9) return std::string(1, static_cast<char>(key));
    const auto character = CharacterOn(key);
    // Arabic letters lie above 0x100, so their keys show the KeyCode's name; so do keys without a
    // character, where the lookup gives 0.
    const bool isLatin = character > ' ' && character < 0x100;
    return isLatin ? SDL_GetKeyName(character) : std::string(NameOf(key));
}

bool Keyboard::IsOnScreen() { return SDL_HasScreenKeyboardSupport(); }

}  // namespace Engine
