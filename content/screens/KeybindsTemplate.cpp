/*
 * Builds the settings page for the keys: a scrolling list, and a cover with a question over
 * everything. KeybindsUI gets KeybindRow as the template for its rows and the list's content as
 * their parent, so no row is made here. Each row ties a name, a button with the current key and a
 * reset button to one KeybindUI_Template.
 */
#include "content/screens/KeybindsTemplate.h"

#include "content/screens/HudParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "store/UI/Settings/InputInfoText.h"
#include "store/UI/Settings/KeybindUI_Template.h"
#include "store/UI/Settings/KeybindsUI.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;

const Engine::Template KeybindRow("KeybindRow", [](SceneObject& object) {
    object.Add<Rect>().size = {0, 56};
    auto& stack = object.Add<Engine::Stack>();
    stack.axis = Engine::Stack::Axis::Row;
    stack.across = Engine::Stack::Place::Middle;
    stack.spacing = 12;
    stack.right = 24;  // clear of the scroll bar
    auto& row = object.Add<UI::KeybindUI_Template>();
    row.inputNameText = Ui::AddLabel(object, "name", "", 20, "textOnDark");
    // The name takes the width that is left, and the button after it is always 150 wide, so the
    // keys line up from row to row.
    row.inputNameText->Owner().Add<Engine::StackItem>().grow = 1;
    row.selectKeycodeButton = Ui::AddButton(object, "change", ControlStyle::Dark, "?");
    row.selectKeycodeButton->Owner().Get<Rect>()->size.x = 150;
    auto& key = object.Add<Inputs::InputInfoText>();
    key.textmesh = Ui::LabelOf(*row.selectKeycodeButton);
    // InputInfoText can show a key as words or as a picture, and gets the button's label for one
    // and its icon for the other. The button is made without an icon of its own, yet its "icon"
    // child must exist, since it is dereferenced.
    key.mouse = *row.selectKeycodeButton->Owner().Find("icon")->Get<Engine::Image>();
    row.currentInputText = key;
    row.resetButton =
        Ui::AddButton(object, "reset", ControlStyle::Dark, Engine::Wording("KeybindsTable", "Reset"), "undo");
});

}  // namespace

const Engine::Template KeybindsTemplate("Keybinds", [](SceneObject& object) {
    object.Add<Rect>().Fill();
    auto& keys = object.Add<UI::KeybindsUI>();
    keys.rowTemplate = KeybindRow;
    auto& list = Ui::AddScrollArea(object, "keys");
    list.Owner().Get<Rect>()->Fill();
    keys.contentParent = list.content;

    auto& cover = Ui::AddBox(object, "waiting", {.fill = Engine::Theme::GetColour("scrim")});
    constexpr float Everywhere = -2000;  // or Escape would press the screen's own button first
    // A negative inset makes the cover reach 2000 beyond its parent on each side.
    cover.Owner().Get<Rect>()->Fill(Everywhere);
    cover.Owner().Add<Engine::Canvas>().order = 1020;  // over the pause menu, wherever that lies
    // The question is a child of the cover, so this one reference switches both.
    keys.warningMessagesParent = cover.Owner();
    auto& question = Ui::AddBox(cover.Owner(), "question", HudBox("surfaceRaised"));
    // Presses on the question fall through to the cover behind it.
    question.takesPointer = false;
    question.Owner().Get<Rect>()->At({0.5f, 0.5f}).Sized(480, 100);  // no key looks out beside it
    auto& text = Ui::AddLabel(question.Owner(), "text", "", 24);
    // Leaves 440 by 60 for the text, which has to wrap to fit a longer question.
    text.Owner().Get<Rect>()->Fill(20);
    text.align = Engine::Align::Centre;
    text.wraps = true;
    keys.warningMessageText = text;
});

}  // namespace Velmora
