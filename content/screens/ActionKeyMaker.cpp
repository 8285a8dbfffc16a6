/*
 * Builds action keys as buttons and enters each in the ActionKeys component of a corner object,
 * along with its cell, hint and lead. The public calls differ in parent, key and visibility, but
 * they all end in Make. Keys from Add start hidden, while those from AddAtSide are left as Make
 * builds them.
 */
#include "content/screens/ActionKeyMaker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

using Engine::Ui;
using Trekmont::UISystem::KeyboardUI_Template;

ActionKeyMaker::ActionKeyMaker(Engine::SceneObject& corner) : corner(corner), places(corner.Require<ActionKeys>()) {}

// Goes through the other Add with no fixed key code, then sets the binding, so this key starts
// hidden too.
KeyboardUI_Template& ActionKeyMaker::Add(const Look& look, Inputs::InputKeyType binding) {
    auto& key = Add(look, Engine::KeyCode::None);
    key.binding = binding;
    return key;
}

KeyboardUI_Template& ActionKeyMaker::Add(const Look& look, Engine::KeyCode keyCode) {
    auto& key = Make(corner, look, keyCode, 0);
    key.Owner().SetActive(false);
    return key;
}

KeyboardUI_Template& ActionKeyMaker::AddAtSide(Engine::SceneObject& page, const Look& look,
                                               Inputs::InputKeyType binding, float fromTop) {
    // A copy, because the caller's look is const and the hint has to be replaced, whatever it was.
    Look always = look;
    always.hint = ActionKeys::Hint::Always;
    // The button becomes a child of the page, but the temporary maker enters it in the ActionKeys
    // of "actions". The page must therefore contain an object of that name.
    auto& key = ActionKeyMaker(*page.FindDeep("actions")).Make(page, always, Engine::KeyCode::None, fromTop);
    key.binding = binding;
    return key;
}

KeyboardUI_Template& ActionKeyMaker::Make(Engine::SceneObject& parent, const Look& look, Engine::KeyCode keyCode,
                                          float fromTop) {
    const Engine::Wording text("KeyboardManagement", look.name);
    auto& button = Ui::AddButton(parent, look.name, Engine::ControlStyle::Action, text, look.icon);
    button.key = keyCode;
    auto& object = button.Owner();
    auto& key = object.Add<KeyboardUI_Template>();  // knows the key before the cap is drawn
    KeyCap::Add(object).buttons = {button};
    auto& ground = Ui::AddBox(object, "ground", {}).Owner();
    // First among the siblings, so the ground is drawn behind the icon and the label.
    ground.SetSiblingIndex(0);
    // Left out of the button's stack, otherwise the ground would take a place in the row instead
    // of filling the whole button.
    ground.Add<Engine::StackItem>().ignored = true;
    ground.Get<Engine::Rect>()->Fill();

    object.Add<Trekmont::UISystem::ReservedScreenArea>();

    key.button = button;
    key.keyInfoText = Ui::LabelOf(object);
    key.icon = look.icon;
    object.Add<Trekmont::UISystem::RightToLeftMirror>().parts = {*object.Find("icon")};
    places.keys.push_back({button, look.leads, look.cell, look.hint, fromTop});
    return key;
}

}  // namespace Velmora
