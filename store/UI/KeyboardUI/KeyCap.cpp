/*
 * Draws the key cap for a button, or for keys without one. Shown picks the keys in each late
 * frame, and Draw runs only if they or leads differ from what was drawn last. Add must build the
 * children first, since the other methods use them.
 */
#include "store/UI/KeyboardUI/KeyCap.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Ui.h"
#include "engine/ui/Widgets.h"
#include "store/Game/Input/ShownNameOf.h"

namespace Velmora {

using Engine::KeyCode;
using Engine::Theme;
using Engine::Ui;

KeyCap& KeyCap::Add(Engine::SceneObject& row) {
    auto& keyCap = row.Add<KeyCap>();
    auto& cap = Ui::AddObject(row, "key");
    cap.SetSiblingIndex(0);
    cap.SetActive(false);
    keyCap.cap = cap;
    keyCap.box = Ui::AddBox(cap, "face", {.fill = {}, .radius = 9, .edgeHeight = 3});
    keyCap.box->takesPointer = false;
    auto& face = keyCap.box->Owner();
    face.Get<Engine::Rect>()->Fill();
    keyCap.face = face;
    keyCap.letters = Ui::AddLabel(face, "letters", "", 16, "textOnDark");
    keyCap.letters->align = Engine::Align::Centre;
    keyCap.letters->Owner().Get<Engine::Rect>()->Fill(0, 0, 0, 3);
    keyCap.mouse = Ui::AddIcon(face, "mouse", "", 22, "textOnDark");
    keyCap.mouse->Owner().Get<Engine::Rect>()->anchoredPosition.y = 1.5f;
    return keyCap;
}

std::span<const KeyCode> KeyCap::Shown() const {
    // OnLateFrame switches cap and not face, so a face that was switched off from outside stays
    // off.
    if (hidden || Engine::Input::UsesTouch() || !face->ActiveSelf()) return {};
    if (!keys.empty()) return keys;
    const auto shown = std::ranges::find_if(buttons, [](auto& button) { return button && button->Owner().IsActive(); });
    if (shown == buttons.end()) return {};
    // Only the first visible button counts: if its key is None, no later one is tried.
    const auto& key = (*shown)->key;
    if (key == KeyCode::None || (onlyEscape && key != KeyCode::Escape)) return {};
    // The span points at the button's own key, so it is valid only as long as the button is.
    return {&key, 1};
}

/// The key may have changed while this was hidden. A new language changes its word, and so the width of the cap.
void KeyCap::OnEnable() {
    if (cap) OnLateFrame();
    // An empty drawn differs from whatever is shown, which forces a new drawing in the next late
    // frame.
    WhileEnabled(Engine::Localisation::OnSelected, [this](const auto&) { drawn.clear(); });
}

void KeyCap::OnLateFrame() {
    const auto shown = Shown();
    cap->SetActive(!shown.empty());
    if (!shown.empty() && (!std::ranges::equal(shown, drawn) || leads != drawnLeading)) Draw(shown);
    if (!widens) return;
    const float room = shown.empty() ? 0 : EscapeKeyWidth;
    // Adds only the difference, so widths set elsewhere are kept: 50 when the cap appears, 0 while
    // it stays, -50 when it goes.
    Owner().Get<Engine::Rect>()->size.x += room - std::exchange(widened, room);
}

void KeyCap::Draw(std::span<const KeyCode> shown) {
    drawn.assign(shown.begin(), shown.end());
    drawnLeading = leads;
    const auto picture = Inputs::PictureOf(shown.front());
    Engine::Wording names;
    for (const auto key : shown) names = names + Inputs::ShownNameOf(key);
    const auto ink = Theme::GetColour(leads ? "textOnAccent" : "textOnDark");
    // A button that already looks like a key gets only the letters.
    const auto* button = Owner().Get<Engine::Button>();
    box->SetEnabled(leads || !button || button->style != Engine::ControlStyle::Dark);
    box->style.fill = Theme::GetColour(leads ? "accent" : "surfaceDarkControl");
    box->style.edge = Theme::GetColour(leads ? "accentEdge" : "surfaceDarkEdge");
    letters->fontSize = leads ? 20 : 16;
    letters->colour = mouse->colour = ink;
    letters->SetText(picture.empty() ? names : Engine::Wording());
    mouse->icon = picture;
    mouse->Owner().SetActive(!picture.empty());
    constexpr float Margin = 8;
    const float height = leads ? 38 : 32;
    // Measured last, because text and font size decide the width. Letters 10 wide need 26, so a
    // normal cap stays 32 wide; letters 30 wide make it 46.
    cap->Get<Engine::Rect>()->Sized(std::max(height, letters->PreferredSize().x + 2 * Margin), height);
}

}  // namespace Velmora
