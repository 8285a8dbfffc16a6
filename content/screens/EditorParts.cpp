/*
 * Makes parts that several editing screens can share: rows of segments, labelled sliders, and what
 * is needed for typing onto something in the world. Segments are made in two steps, first the row
 * and then its buttons, and the caller decides what a press does. For typing, the caret goes under
 * the owner of the TextInputTutorial while the input field goes onto the page, and the component
 * receives both.
 */
#include "content/screens/EditorParts.h"

#include "content/furniture/Props.h"
#include "content/screens/ScreenParts.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "store/Game/Office/TextInputTutorial.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;

SceneObject& EditorParts::AddSegments(SceneObject& parent, const char* name) {
    auto& segments = Ui::Row(parent, name, 0);
    segments.Get<Rect>()->Sized(0, 56);
    // The padding leaves 48 of the 56 for the buttons, so the sunken ground shows around them as a
    // rim.
    segments.Get<Stack>()->Padding(4);
    segments.Add<Engine::Box>().style = {.fill = Engine::Theme::GetColour("surfaceSunken"), .radius = 16};
    return segments;
}

Engine::Button& EditorParts::AddSegment(SceneObject& segments, const char* name, const Engine::Wording& text) {
    auto& button = Ui::AddButton(segments, name, ControlStyle::Card, text);
    button.cornerRadius = 13;
    // Equal weights let the segments share the row evenly, be there two or three.
    button.Owner().Add<StackItem>().grow = 1;
    auto& label = Ui::LabelOf(button);
    label.align = Engine::Align::Centre;
    label.smallestSize = 16;
    // The label has to fill the button, or centring would have no room to work in.
    label.Owner().Require<StackItem>().grow = 1;
    ScreenParts::AddClickSound(button);
    return button;
}

Engine::Slider& EditorParts::AddSlider(SceneObject& column, const char* entry, const char* icon, float lowest,
                                       float highest) {
    auto& row = Ui::Row(column, entry, 10);
    row.Get<Rect>()->Sized(0, 56);
    Ui::AddIcon(row, "icon", icon, 26, "textMuted");
    auto& text = ScreenParts::AddText(row, entry, 18, "text");
    // With the same least width for the words, sliders below each other begin at the same place as
    // long as their words fit into 110.
    text.Owner().Add<StackItem>().smallest = {110, 0};
    auto& slider = Ui::AddSlider(row, "slider", lowest, highest);
    slider.Owner().Add<StackItem>().grow = 1;
    return slider;
}

void EditorParts::AddTyping(Game::TextInputTutorial& typing, SceneObject& page, Engine::Colour colour) {
    auto& caret = typing.Owner().AddChild("caret");
    auto& bar = AddModel(caret, "building/corner");  // any upright will do
    constexpr float Upright = 3.15f, Letter = 0.78f, Thin = 0.1f;
    // The scale is the wanted height divided by the height of the model: 0.78 / 3.15 is about
    // 0.25.
    bar.SetLocalScale({Thin, Letter / Upright, Thin});
    // A material of its own, so that the colour does not spread to other things that use the
    // model.
    auto look = std::make_shared<Engine::Material>("caret");
    look->flat = 1;
    look->tint = colour;
    bar.Get<Engine::MeshRenderer>()->SetSharedMaterial(look);
    typing.Caret = caret;

    auto& hidden = Ui::AddObject(page, "typed");
    hidden.Get<Rect>()->At({0, 0}).Sized(10, 10);
    auto& group = hidden.Add<Engine::CanvasGroup>();
    // The field is hidden by its alpha and not by SetActive, which would switch off the field as
    // well.
    group.alpha = 0;
    group.blocksPointer = false;
    typing.field = Ui::AddInputField(hidden, "name");
}

Engine::Button& EditorParts::AddTypeButton(SceneObject& parent, Game::TextInputTutorial& typing) {
    auto& type = ScreenParts::AddButton(parent, ControlStyle::Plain, "Type name", "keyboard");
    type.OnClick.Add(&typing, &Game::TextInputTutorial::OpenKeyboard);
    return type;
}

}  // namespace Velmora
