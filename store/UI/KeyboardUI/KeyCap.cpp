#include "store/UI/KeyboardUI/KeyCap.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "store/Game/Input/ShownNameOf.h"

namespace Velmora {

using Engine::KeyCode;
using Engine::Theme;
using Engine::Ui;

namespace {

const char* PictureOf(KeyCode key) {
    switch (key) {
        case KeyCode::Mouse0: return "mouse-left";
        case KeyCode::Mouse1: return "mouse-right";
        case KeyCode::Mouse2: return "mouse-wheel";
        default: return "";
    }
}

}  // namespace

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

KeyCode KeyCap::Key() const {
    if (hidden || Engine::Input::UsesTouch() || !face->ActiveSelf()) return KeyCode::None;
    const auto shown = std::ranges::find_if(buttons, [](auto& button) { return button && button->Owner().IsActive(); });
    if (shown == buttons.end() || (widens && (*shown)->key != KeyCode::Escape)) return KeyCode::None;
    return (*shown)->key;
}

void KeyCap::OnLateFrame() {
    const auto key = Key();
    cap->SetActive(key != KeyCode::None);
    if (key != KeyCode::None && (key != drawn || leads != drawnLeading)) Draw(key);
    if (!widens) return;
    const float room = key == KeyCode::None ? 0 : EscapeRoom;
    Owner().Get<Engine::Rect>()->size.x += room - std::exchange(widened, room);
}

void KeyCap::Draw(KeyCode key) {
    drawn = key;
    drawnLeading = leads;
    const std::string picture = PictureOf(key);
    const auto ink = Theme::GetColour(leads ? "textOnAccent" : "textOnDark");
    box->style.fill = Theme::GetColour(leads ? "accent" : "surfaceDarkControl");
    box->style.edge = Theme::GetColour(leads ? "accentEdge" : "surfaceDarkEdge");
    letters->fontSize = leads ? 20 : 16;
    letters->colour = mouse->colour = ink;
    letters->SetText(picture.empty() ? std::string(Inputs::ShownNameOf(key)) : "");
    mouse->icon = picture;
    mouse->Owner().SetActive(!picture.empty());
    constexpr float Margin = 8;
    const float height = leads ? 38 : 32;
    cap->Get<Engine::Rect>()->Sized(std::max(height, letters->PreferredSize().x + 2 * Margin), height);
}

}  // namespace Velmora
