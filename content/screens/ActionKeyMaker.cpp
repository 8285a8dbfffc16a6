#include "content/screens/ActionKeyMaker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

using Engine::Ui;
using Trekmont::UISystem::KeyboardUI_Template;

ActionKeyMaker::ActionKeyMaker(Engine::SceneObject& corner) : corner(corner), places(corner.Require<ActionKeys>()) {}

KeyboardUI_Template& ActionKeyMaker::Add(const Look& look, Inputs::InputKeyType binding) {
    auto& key = Add(look, Engine::KeyCode::None);
    key.binding = binding;
    return key;
}

KeyboardUI_Template& ActionKeyMaker::Add(const Look& look, Engine::KeyCode keyCode) {
    auto& key = AddApart(corner, look, keyCode);
    key.Owner().SetActive(false);
    places.keys.push_back({key.button, look.leads, look.cell});
    return key;
}

KeyboardUI_Template& ActionKeyMaker::AddApart(Engine::SceneObject& parent, const Look& look, Engine::KeyCode keyCode) {
    const Engine::Wording text("KeyboardManagement", look.name);
    auto& button = Ui::AddButton(parent, look.name, Engine::ControlStyle::Action, text, look.icon);
    button.key = keyCode;
    auto& object = button.Owner();

    auto& hint = Ui::AddLabel(object, "key", "", 14, "textOnDarkMuted");
    hint.Owner().Add<Engine::StackItem>().ignored = true;
    hint.Owner().Get<Engine::Rect>()->At({0, 1}, {9, -3}).Sized(40, 15);
    auto& key = object.Add<KeyboardUI_Template>();
    key.button = button;
    key.keyInfoText = hint;
    key.icon = look.icon;
    return key;
}

}  // namespace Velmora
