/*
 * Collects what the window or a test feeds and answers questions about the current frame from it.
 * The Feed methods write into one Devices, which holds two kinds of state: keys, positions and
 * modes that last, and presses, text and movement that ForgetFrame clears at the end of each frame
 * once Start has hooked it in. KeyLock keeps key events and text out as they are fed, but not
 * pointers. One table of names, searched in both directions, serves NameOf and KeyNamed.
 */
#include "engine/input/Input.h"

#include <algorithm>
#include <map>
#include <utility>

#include "engine/core/EqualsIgnoreCase.h"
#include "engine/core/Static.h"
#include "engine/input/KeyLock.h"
#include "engine/scene/Loop.h"

namespace Engine {
namespace {

struct KeyName {
    KeyCode key;
    std::string_view name;
};
// NameOf gives "None" for a key without a row here, so a new key needs one as well.
constexpr KeyName Names[] = {
    {KeyCode::None, "None"},
    {KeyCode::Backspace, "Backspace"},
    {KeyCode::Tab, "Tab"},
    {KeyCode::Return, "Return"},
    {KeyCode::Escape, "Escape"},
    {KeyCode::Space, "Space"},
    {KeyCode::Quote, "Quote"},
    {KeyCode::Comma, "Comma"},
    {KeyCode::Minus, "Minus"},
    {KeyCode::Period, "Period"},
    {KeyCode::Slash, "Slash"},
    {KeyCode::Alpha0, "Alpha0"},
    {KeyCode::Alpha1, "Alpha1"},
    {KeyCode::Alpha2, "Alpha2"},
    {KeyCode::Alpha3, "Alpha3"},
    {KeyCode::Alpha4, "Alpha4"},
    {KeyCode::Alpha5, "Alpha5"},
    {KeyCode::Alpha6, "Alpha6"},
    {KeyCode::Alpha7, "Alpha7"},
    {KeyCode::Alpha8, "Alpha8"},
    {KeyCode::Alpha9, "Alpha9"},
    {KeyCode::Semicolon, "Semicolon"},
    {KeyCode::Equals, "Equals"},
    {KeyCode::LeftBracket, "LeftBracket"},
    {KeyCode::Backslash, "Backslash"},
    {KeyCode::RightBracket, "RightBracket"},
    {KeyCode::BackQuote, "BackQuote"},
    {KeyCode::A, "A"},
    {KeyCode::B, "B"},
    {KeyCode::C, "C"},
    {KeyCode::D, "D"},
    {KeyCode::E, "E"},
    {KeyCode::F, "F"},
    {KeyCode::G, "G"},
    {KeyCode::H, "H"},
    {KeyCode::I, "I"},
    {KeyCode::J, "J"},
    {KeyCode::K, "K"},
    {KeyCode::L, "L"},
    {KeyCode::M, "M"},
    {KeyCode::N, "N"},
    {KeyCode::O, "O"},
    {KeyCode::P, "P"},
    {KeyCode::Q, "Q"},
    {KeyCode::R, "R"},
    {KeyCode::S, "S"},
    {KeyCode::T, "T"},
    {KeyCode::U, "U"},
    {KeyCode::V, "V"},
    {KeyCode::W, "W"},
    {KeyCode::X, "X"},
    {KeyCode::Y, "Y"},
    {KeyCode::Z, "Z"},
    {KeyCode::Delete, "Delete"},
    {KeyCode::KeypadEnter, "KeypadEnter"},
    {KeyCode::UpArrow, "UpArrow"},
    {KeyCode::DownArrow, "DownArrow"},
    {KeyCode::RightArrow, "RightArrow"},
    {KeyCode::LeftArrow, "LeftArrow"},
    {KeyCode::Insert, "Insert"},
    {KeyCode::Home, "Home"},
    {KeyCode::End, "End"},
    {KeyCode::PageUp, "PageUp"},
    {KeyCode::PageDown, "PageDown"},
    {KeyCode::F1, "F1"},
    {KeyCode::F2, "F2"},
    {KeyCode::F3, "F3"},
    {KeyCode::F4, "F4"},
    {KeyCode::F5, "F5"},
    {KeyCode::F6, "F6"},
    {KeyCode::F7, "F7"},
    {KeyCode::F8, "F8"},
    {KeyCode::F9, "F9"},
    {KeyCode::F10, "F10"},
    {KeyCode::F11, "F11"},
    {KeyCode::F12, "F12"},
    {KeyCode::RightShift, "RightShift"},
    {KeyCode::LeftShift, "LeftShift"},
    {KeyCode::RightControl, "RightControl"},
    {KeyCode::LeftControl, "LeftControl"},
    {KeyCode::RightAlt, "RightAlt"},
    {KeyCode::LeftAlt, "LeftAlt"},
    {KeyCode::Mouse0, "Mouse0"},
    {KeyCode::Mouse1, "Mouse1"},
    {KeyCode::Mouse2, "Mouse2"},
    {KeyCode::Mouse3, "Mouse3"},
    {KeyCode::Mouse4, "Mouse4"},
};

struct Devices {
    // Follows the keys even during a KeyLock; a key that was never fed has no entry.
    std::map<KeyCode, bool> keys;  // held now
    // In the order of events; a key occurs twice if it was hit twice in one frame.
    std::vector<KeyCode> wentDown;
    std::vector<KeyCode> wentUp;
    std::string typed;
    // The mouse is in front from the beginning and is never erased; fingers are added behind it.
    std::vector<Pointer> pointers{Pointer{}};
    Vec2 mouseLook{0};
    float scroll = 0;
    bool captured = false;
    bool usesTouch = true;  // until a window knows better
};

// Made on first use and never deleted. A reset overwrites the contents in place, so the reference
// stays good.
Devices& Get() {
    static auto* devices = [] {
        auto* made = new Devices;
        Statics::OnReset([made] { *made = Devices{}; });
        return made;
    }();
    return *devices;
}

bool Contains(const std::vector<KeyCode>& keys, KeyCode key) { return std::ranges::find(keys, key) != keys.end(); }

void ForgetFrame() {
    auto& devices = Get();
    devices.wentDown.clear();
    devices.wentUp.clear();
    devices.typed.clear();
    devices.mouseLook = Vec2(0);
    devices.scroll = 0;
    // Lifted fingers stay until now, so that the whole frame can see their wentUp.
    std::erase_if(devices.pointers, [](const Pointer& pointer) { return pointer.id != 0 && !pointer.down; });
    for (auto& pointer : devices.pointers) {
        pointer.wentDown = pointer.wentUp = false;
        pointer.delta = Vec2(0);
    }
}

}  // namespace

std::string_view NameOf(KeyCode key) {
    const auto found = std::ranges::find(Names, key, &KeyName::key);
    return found == std::end(Names) ? "None" : found->name;
}

KeyCode KeyNamed(std::string_view name) {
    const auto found = std::ranges::find_if(Names, [name](auto& entry) { return EqualsIgnoreCase(entry.name, name); });
    return found == std::end(Names) ? KeyCode::None : found->key;
}

bool Input::IsDown(KeyCode key) {
    // The map goes on recording during a lock, so the lock has to be asked here.
    if (KeyLock::IsHeld()) return false;
    const auto& keys = Get().keys;
    const auto found = keys.find(key);
    return found != keys.end() && found->second;
}
bool Input::WentDown(KeyCode key) { return Contains(Get().wentDown, key); }
bool Input::WentUp(KeyCode key) { return Contains(Get().wentUp, key); }
bool Input::WentUpAfter(KeyCode key, KeyCode other) {
    const auto& keys = Get().wentUp;
    // Searched from the end, so smaller means later, and a key that didn't go up sits at rend.
    // After A, then B, went up, (B, A) compares 0 < 1 and (A, B) compares 1 < 0.
    return std::find(keys.rbegin(), keys.rend(), key) < std::find(keys.rbegin(), keys.rend(), other);
}
// Removes the press alone: IsDown still reports the key as held.
bool Input::ConsumePress(KeyCode key) { return std::erase(Get().wentDown, key) > 0; }
bool Input::AnyKeyWentDown() { return !Get().wentDown.empty(); }
KeyCode Input::FirstWentDown() {
    const auto& keys = Get().wentDown;
    return keys.empty() ? KeyCode::None : *std::ranges::min_element(keys);
}
const std::string& Input::Typed() { return Get().typed; }
const std::vector<Pointer>& Input::Pointers() { return Get().pointers; }
const Pointer& Input::MainPointer() {
    const auto& pointers = Get().pointers;
    // With wentUp, the frame of a mouse release still belongs to the mouse.
    const bool mouse = pointers.size() == 1 || pointers[0].down || pointers[0].wentUp;
    if (mouse) return pointers[0];
    const auto used = std::find_if(pointers.rbegin(), pointers.rend(),
                                   [](const Pointer& pointer) { return pointer.wentDown || pointer.wentUp; });
    return used == pointers.rend() ? pointers.back() : *used;
}
float Input::Scroll() { return Get().scroll; }
Vec2 Input::MouseLook() { return Get().mouseLook; }
void Input::CaptureMouse(bool capture) { Get().captured = capture; }
bool Input::IsMouseCaptured() { return Get().captured; }

void Input::FeedKey(KeyCode key, bool down) {
    // The exchange must come before the check for KeyLock: a key let go during a lock would
    // otherwise seem held after it. It also drops repeats, as a second down finds the key already
    // down.
    if (key == KeyCode::None || std::exchange(Get().keys[key], down) == down || KeyLock::IsHeld()) return;
    (down ? Get().wentDown : Get().wentUp).push_back(key);
    Get().usesTouch = false;
}
void Input::FeedText(const std::string& text) {
    if (!KeyLock::IsHeld()) Get().typed += text;
}

void Input::FeedPointer(int id, Vec2 position, bool down, int button) {
    auto& pointers = Get().pointers;
    auto found = std::ranges::find(pointers, id, &Pointer::id);
    if (found == pointers.end()) {
        if (!down) return;
        // Starts at its own position, so the first delta is 0 rather than a leap from the corner.
        found = pointers.insert(pointers.end(), Pointer{id, position});
    }
    // A mouse event without button or movement doesn't switch the controls away from touch.
    if (down || position != found->position) Get().usesTouch = id != 0;
    // Several moves in one frame add up: from 10 to 13 to 18 makes 8.
    found->delta += position - found->position;
    found->position = position;
    // The button that pressed first owns the pointer until it is released: with 0 held, press and
    // release of 1 only move it.
    const bool isHeldByAnother = found->down && button != found->button;
    if (down == found->down || isHeldByAnother) return;
    (down ? found->wentDown : found->wentUp) = true;
    found->button = button;
    found->down = down;
}

void Input::FeedMouseMove(Vec2 delta) {
    Get().mouseLook += delta;
    Get().usesTouch = false;
}
bool Input::UsesTouch() { return Get().usesTouch; }
void Input::SetTouchScreen(bool isThere) { Get().usesTouch = isThere; }
void Input::FeedScroll(float amount) { Get().scroll += amount; }

void Input::Start() {
    static bool hooked = false;
    // Further calls do nothing, so ForgetFrame is registered once.
    if (!std::exchange(hooked, true)) Loop::On(Stage::EndOfFrame, ForgetFrame);
}

}  // namespace Engine
