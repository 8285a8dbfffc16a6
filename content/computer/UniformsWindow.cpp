/*
 * Builds the uniforms window: a card for women and one for men side by side, and a button to
 * customize below them. AddWearer builds a card and returns its button and picture, which
 * AddUniformsWindow passes on to WorkerUniformDesignUI. The pictures are left empty here.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/ui/Ui.h"
#include "store/UI/Computer/WorkerUniformDesignUI.h"

namespace Velmora {

using ComputerParts::Text;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;

namespace {

// Holds references to parts that the scene owns, so it is only good for handing them on while the
// window is built.
struct Wearer {
    Engine::Button& button;
    Engine::Image& image;
};
// The name serves as object name and as icon name, so it must be one that the icons know. The
// entry is the key of the text.
Wearer AddWearer(SceneObject& row, const char* name, const char* entry) {
    constexpr float NameHeight = 74;
    auto& cell = Ui::AddObject(row, name);
    cell.Get<Rect>()->Sized(400, 452);
    auto& button = WindowParts::BuildCard(cell);
    button.cornerRadius = Engine::Theme::GetSize("radius.panel");
    auto& picture = Ui::AddObject(button.Owner(), "picture").Add<Engine::Image>();
    // The picture covers most of the card and would otherwise catch clicks meant for the button
    // under it.
    picture.takesPointer = false;
    // The card's stack would line up its children. The picture and the name opt out and are placed
    // by their own rectangles.
    picture.Owner().Add<StackItem>().ignored = true;
    picture.Owner().Get<Rect>()->Fill(8, 8, 8, NameHeight);
    auto& label = Ui::Row(button.Owner(), "name", 10);
    label.Add<StackItem>().ignored = true;
    label.Get<Rect>()->Across(0, NameHeight);
    label.Get<Stack>()->along = Stack::Place::Middle;
    Ui::AddIcon(label, "icon", name, 30);
    Ui::AddLabel(label, "text", Text(entry), 24);
    return {button, picture};
}

}  // namespace

ComputerParts::Window& AddUniformsWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::Computer::UI::WorkerUniformDesignUI>(windows, "uniforms");
    auto& row = Ui::Row(window.Owner(), "wearers", 24);
    row.Get<Rect>()->Across(1, 452, 32);
    row.Get<Stack>()->along = Stack::Place::Middle;
    // The two are built in the order written, which puts the woman first in the row.
    const auto woman = AddWearer(row, "woman", "Women"), man = AddWearer(row, "man", "Men");
    window.femaleTemplate = woman.button;
    window.femaleImage = woman.image;
    window.maleTemplate = man.button;
    window.maleImage = man.image;
    auto& customize =
        Ui::AddButton(window.Owner(), "customize", Engine::ControlStyle::Primary, Text("Customize"), "paint");
    customize.Owner().Get<Rect>()->At({0.5f, 0}, {0, 70}).Sized(400, 72);
    Ui::LabelOf(customize).fontSize = 24;
    ScreenParts::AddClickSound(customize);
    window.customizeButton = customize;
    return window;
}

}  // namespace Velmora
