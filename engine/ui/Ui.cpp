/*
 * Builds the objects of the interface out of a Rect, graphics and named child parts, and can turn
 * a finished tree around for right-to-left languages. AddObject gives each part its Rect, the
 * small helpers dress it from the theme, and a control's own component is added after its parts.
 * Child names such as "knob", "focus" and "label" are looked up later, so they belong to the
 * contract with the controls. Mirror works on what exists when it is called; AddCopy does the same
 * for a copy that joins a reversed row or grid afterwards.
 */
#include "engine/ui/Ui.h"

#include <algorithm>
#include <array>

#include "engine/core/Gradient.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Gauge.h"
#include "engine/ui/GradientBox.h"
#include "engine/ui/LineGraph.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Pad.h"
#include "engine/ui/ScrollHandle.h"
#include "engine/ui/SelectionHighlight.h"
#include "engine/ui/Theme.h"

namespace Engine {
namespace {

// The component's object must have a Rect, which AddObject sees to.
Rect& RectOf(Component& component) { return *component.Owner().Get<Rect>(); }

BoxStyle Plain(std::string_view colour, float radius) {
    BoxStyle style;
    style.fill = Theme::GetColour(colour);
    style.radius = radius;
    return style;
}

/// A part of a control: the control takes the pointer for all of it.
Box& AddPart(SceneObject& parent, std::string name, const BoxStyle& style) {
    auto& box = Ui::AddBox(parent, std::move(name), style);
    box.takesPointer = false;
    return box;
}

/// The ring around a control that was reached by keys or a gamepad.
void AddFocusRing(SceneObject& control, float radius) {
    BoxStyle ring;
    ring.fill = {0, 0, 0, 0};
    // The ring lies 6 outside the control, so its corners need 6 more radius to keep an even gap:
    // a toggle's 24 becomes 30.
    ring.radius = radius + 6;
    ring.border = Theme::GetColour("selected");
    ring.borderWidth = 3;
    auto& box = AddPart(control, "focus", ring);
    RectOf(box).Fill(-6);
    // Hidden until the control shows it; Toggle::Restyle does so in the Selected state.
    box.Owner().SetActive(false);
}

SceneObject& AddStack(SceneObject& parent, std::string name, Stack::Axis axis, float spacing, Stack::Place across) {
    auto& object = Ui::AddObject(parent, std::move(name));
    auto& stack = object.Add<Stack>();
    stack.axis = axis;
    stack.spacing = spacing;
    stack.across = across;
    return object;
}

// Covers the whole parent and lets the pointer through, so that a Pad on the parent gets the drag.
GradientBox& AddGradient(SceneObject& parent, std::string name, const Gradient& colours, GradientBox::Runs runs) {
    auto& box = Ui::AddObject(parent, std::move(name)).Add<GradientBox>();
    box.Set(colours, runs);
    box.takesPointer = false;
    RectOf(box).Fill();
    return box;
}

/// The hue is a strong colour, so its knob needs a white rim with a dark line around it.
void AddColourKnob(SceneObject& pad, float size) {
    BoxStyle rim = Plain("surfaceRaised", size * 0.5f);
    rim.border = Theme::GetColour("surfaceDark").WithAlpha(0.6f);
    rim.borderWidth = 2;
    auto& knob = AddPart(pad, "knob", rim).Owner();
    knob.Get<Rect>()->At({0.5f, 0.5f}).Sized(size, size);
    // The inset of 6 leaves the rim visible: a knob of 36 shows a colour 24 wide.
    RectOf(AddPart(knob, "colour", Plain("surfaceRaised", size * 0.5f))).Fill(6);
}

/// A scroll area whose content has no layout yet.
ScrollArea& AddView(SceneObject& parent, std::string name) {
    auto& object = Ui::AddObject(parent, std::move(name));
    object.Get<Rect>()->Fill();
    object.Add<Mask>();
    auto& content = Ui::AddObject(object, "content");
    // Spans the top edge with no height of its own; the layout that the caller adds has to give it
    // one.
    content.Get<Rect>()->Across(1, 0);

    BoxStyle track = Plain("lineStrong", 5);
    track.fill = track.fill.WithAlpha(0.2f);  // visible on light windows and on dark ones
    auto& bar = Ui::AddBox(object, "bar", track);
    auto& place = RectOf(bar);
    // Both anchors lie on the right edge, from bottom to top. The size counts on top of that span,
    // so 10 is the whole width and 0 leaves the height to the anchors.
    place.anchorMin = {1, 0};
    place.anchorMax = {1, 1};
    place.pivot = {1, 0.5f};
    place.size = {10, 0};
    auto& handle = Ui::AddBox(bar.Owner(), "handle", Plain("lineStrong", 5)).Owner();
    handle.Get<Rect>()->Fill();
    handle.Add<ScrollHandle>();
    bar.Owner().SetActive(false);

    auto& scroll = object.Add<ScrollArea>();
    // AddScrollArea and AddLongList put their layout on this object right after the call, so it
    // must be set here.
    scroll.content = content;
    return scroll;
}

/// For what fills or slides: the picture is mirrored as a whole, so nothing in it has to know.
void Flip(SceneObject& object) {
    // Moves the pivot to the middle without moving the object, since the negative scale turns it
    // around its pivot. With pivot 0, x 10 and width 100, x becomes 10 + 0.5 * 100 = 60 and the
    // left edge stays at 60 - 50 = 10.
    auto& rect = *object.Get<Rect>();
    rect.anchoredPosition.x += (0.5f - rect.pivot.x) * rect.size.x;
    rect.pivot.x = 0.5f;
    // Multiplied rather than set, so that a scale given before is kept and a second flip restores
    // the first state.
    object.SetLocalScale(object.LocalScale() * Vec3(-1, 1, 1));
}

// Only Start and End have a side to change; Middle and Stretch come back as they are.
Stack::Place Opposite(Stack::Place place) {
    return place == Stack::Place::Start ? Stack::Place::End : place == Stack::Place::End ? Stack::Place::Start : place;
}
Align Opposite(Align align) {
    return align == Align::Left ? Align::Right : align == Align::Right ? Align::Left : align;
}

}  // namespace

SceneObject& Ui::AddObject(SceneObject& parent, std::string name) {
    auto& object = parent.AddChild(std::move(name));
    // RectOf and the builders below count on this Rect. Its size is zero until someone sets it or
    // anchors spread it out.
    object.Add<Rect>().size = Vec2(0);
    return object;
}

SceneObject& Ui::AddScreen(std::string name, int order) {
    auto& object = Scenes::Add(std::move(name));
    object.Add<Canvas>().order = order;
    return object;
}

SceneObject& Ui::Row(SceneObject& parent, std::string name, float spacing) {
    return AddStack(parent, std::move(name), Stack::Axis::Row, spacing, Stack::Place::Middle);
}
// Children are stretched to the column's width, whereas a Row keeps their height and centres them.
SceneObject& Ui::Column(SceneObject& parent, std::string name, float spacing) {
    return AddStack(parent, std::move(name), Stack::Axis::Column, spacing, Stack::Place::Stretch);
}

Box& Ui::AddBox(SceneObject& parent, std::string name, const BoxStyle& style) {
    auto& box = AddObject(parent, std::move(name)).Add<Box>();
    box.style = style;
    return box;
}

Box& Ui::AddPanel(SceneObject& parent, std::string name, bool dark) {
    BoxStyle style = Plain(dark ? "surfaceDark" : "surfaceRaised", Theme::GetSize("radius.panel"));
    Theme::AddShadow(style, "panel");
    return AddBox(parent, std::move(name), style);
}

Label& Ui::AddLabel(SceneObject& parent, std::string name, const Wording& text, float size, std::string_view colour,
                    bool bold) {
    auto& label = AddObject(parent, std::move(name)).Add<Label>();
    label.SetText(text);
    label.fontSize = size;
    label.colour = Theme::GetColour(colour);
    label.bold = bold;
    // Text lies on top of controls, which would otherwise lose the pointer to it.
    label.takesPointer = false;
    return label;
}

Image& Ui::AddIcon(SceneObject& parent, std::string name, std::string_view icon, float size, std::string_view colour) {
    auto& image = AddObject(parent, std::move(name)).Add<Image>();
    image.icon = icon;
    image.colour = Theme::GetColour(colour);
    image.takesPointer = false;
    RectOf(image).Sized(size, size);
    return image;
}

Button& Ui::AddButton(SceneObject& parent, std::string name, ControlStyle style, const Wording& text,
                      std::string_view icon) {
    // Three shapes come out of the styles: action keys are a column with the icon above centred
    // text, cards and rows begin at the start edge, and the others centre their content in a row.
    const bool lead = style == ControlStyle::ActionLead;
    const bool action = style == ControlStyle::Action || lead;
    const bool bare = style == ControlStyle::Card || style == ControlStyle::Row;
    auto& object = action ? Column(parent, std::move(name), 5) : Row(parent, std::move(name), 10);
    auto& stack = *object.Get<Stack>();
    stack.along = bare ? Stack::Place::Start : Stack::Place::Middle;
    stack.across = Stack::Place::Middle;
    object.Add<Box>();
    auto& rect = *object.Get<Rect>();
    if (action) {
        // The theme keeps width and height as parts 0 and 1 of one entry, as in "size.actionKey.0"
        // and "size.actionKey.1".
        const std::string size = lead ? "size.actionLead" : "size.actionKey";
        rect.Sized(Theme::GetSize(size + ".0"), Theme::GetSize(size + ".1"));
    } else {
        rect.Sized(0, Theme::GetSize("size.control"));
        // Without text the padding is tighter: an icon of 24 with 14 on either side takes 52.
        stack.left = stack.right = style == ControlStyle::Tab ? 18 : bare ? 16 : text.IsEmpty() ? 14 : 22;
    }
    // Icon and label are made even when empty and only switched off, so LabelOf also finds the
    // label of a button that has just an icon.
    AddIcon(object, "icon", icon, lead ? 46 : action ? 32 : 24).Owner().SetActive(!icon.empty());
    auto& label = AddLabel(object, "label", text, lead ? 22 : action ? 17 : 20);
    label.Owner().SetActive(!text.IsEmpty());
    if (action) {
        label.align = Align::Centre;
        label.lineHeight = 1.05f;
    }
    if (style == ControlStyle::Tab) {
        auto& underline = AddPart(object, "underline", Plain("selectedOnDark", 3));
        // Keeps the line out of the row's layout; it would otherwise take a place beside the icon
        // and the label.
        underline.Owner().Add<StackItem>().ignored = true;
        // A negative size shortens the anchored span, here by 14 at each end.
        RectOf(underline).Across(0, 5).size.x = -28;
    }
    auto& button = object.Add<Button>();
    // Has to be set before Show, which draws the button in its style.
    button.style = style;
    stack.bottom = 0;  // without the room for a plain button's edge
    button.Show(true);
    return button;
}

Toggle& Ui::AddToggle(SceneObject& parent, std::string name, bool on) {
    auto& object = AddBox(parent, std::move(name), Plain("lineStrong", 24)).Owner();
    object.Get<Rect>()->Sized(84, 48);
    AddFocusRing(object, 24);
    BoxStyle knob = Plain("surfaceRaised", 19);
    knob.shadow = Theme::GetColour("surfaceDark").WithAlpha(0.25f);
    knob.shadowY = 2;
    knob.shadowSoftness = 5;
    AddPart(object, "knob", knob);
    auto& toggle = object.Add<Toggle>();
    // Also puts the knob in its place and colours the track, which is why the parts come first.
    // OnChanged is not raised.
    toggle.SetQuietly(on);
    return toggle;
}

Slider& Ui::AddSlider(SceneObject& parent, std::string name, float lowest, float highest) {
    auto& object = AddObject(parent, std::move(name));
    object.Get<Rect>()->Sized(230, 48);
    auto& track = AddPart(object, "track", Plain("line", 6));
    // Leaves a track 48 - 2 * 18 = 12 high in the middle, while the full 48 can be touched.
    RectOf(track).Fill(0, 18, 0, 18);

    // The knob's middle stays half a knob away from the ends.
    constexpr float Inset = 18;
    auto& run = AddObject(object, "run");
    // On a slider 230 wide the run is 230 - 2 * 18 = 194 wide.
    run.Get<Rect>()->Fill(Inset, 0, Inset, 0);
    auto& fill = RectOf(AddPart(run, "fill", Plain("selected", 6)));
    // The fill hangs on the left end of the run but starts 18 before it, at the end of the track.
    // With its first width of 18 it reaches exactly the start of the run, where the knob's middle
    // is at the lowest value.
    fill.anchorMin = {0, 0.5f};
    fill.anchorMax = {0, 0.5f};
    fill.pivot = {0, 0.5f};
    fill.size = {Inset, 12};
    fill.anchoredPosition.x = -Inset;

    BoxStyle cap = Plain("surfaceRaised", 22);
    cap.borderWidth = 3;
    cap.shadow = Theme::GetColour("surfaceDark").WithAlpha(0.2f);
    cap.shadowY = 2;
    cap.shadowSoftness = 6;
    AddFocusRing(AddPart(run, "knob", cap).Owner(), 18);

    auto& slider = object.Add<Slider>();
    slider.SetRange(lowest, highest);
    return slider;
}

Dropdown& Ui::AddDropdown(SceneObject& parent, std::string name, std::vector<Wording> options) {
    auto& object = Row(parent, std::move(name), 10);
    object.Get<Rect>()->Sized(230, 52);
    auto& stack = *object.Get<Stack>();
    stack.left = 18;
    stack.right = 14;
    object.Add<Box>();
    auto& label = AddLabel(object, "label", "");
    label.smallestSize = 14;
    // Takes the width that is left over, which pushes the arrow to the far end.
    label.Owner().Add<StackItem>().grow = 1;
    AddIcon(object, "arrow", "down", 22);
    auto& dropdown = object.Add<Dropdown>();
    dropdown.SetOptions(std::move(options));
    return dropdown;
}

InputField& Ui::AddInputField(SceneObject& parent, std::string name, Wording placeholder) {
    auto& object = AddObject(parent, std::move(name));
    object.Get<Rect>()->Sized(230, 52);
    object.Add<Box>();
    // Cuts off text that is longer than the field.
    object.Add<Mask>();
    auto& text = AddLabel(object, "text", "");
    RectOf(text).Fill(18, 0, 14, 0);
    // The marking and the caret are children of the text, so they keep their place in it when it
    // is shifted within the field.
    auto& mark = AddObject(text.Owner(), "mark").Add<SelectionHighlight>();
    mark.colour = Theme::GetColour("selected").WithAlpha(0.25f);
    mark.takesPointer = false;
    RectOf(mark).Fill(0, 10, 0, 10);
    auto& caret = AddPart(text.Owner(), "caret", Plain("selected", 1));
    RectOf(caret).At({0, 0.5f}).Sized(3, 26);
    caret.Owner().SetActive(false);
    auto& field = object.Add<InputField>();
    field.SetPlaceholder(std::move(placeholder));
    return field;
}

ColourPicker& Ui::AddColourPicker(SceneObject& parent, std::string name) {
    constexpr float BarHeight = 28, TouchHeight = 48, Gap = 18;
    using Runs = GradientBox::Runs;
    auto& object = AddObject(parent, std::move(name));
    object.Get<Rect>()->Sized(320, 232);

    BoxStyle tones = Plain("surfaceRaised", 18);
    auto& field = AddBox(object, "tones", tones).Owner();
    // The bar and the gap take 28 + 18 = 46 off the bottom, which leaves 186 of the 232 for the
    // tones.
    field.Get<Rect>()->Fill(0, 0, 0, BarHeight + Gap);
    const Colour white, black{0, 0, 0, 1};
    // The order matters: white fades out to the right, and black, fading out upwards, lies over
    // it. So the top right corner shows the field's own fill, and the whole bottom edge is black.
    AddGradient(field, "white", {{{0, white}, {1, white.WithAlpha(0)}}}, Runs::Right).cornerRadius = tones.radius;
    AddGradient(field, "black", {{{0, black}, {1, black.WithAlpha(0)}}}, Runs::Up).cornerRadius = tones.radius;
    AddColourKnob(field, 36);
    field.Add<CanvasGroup>();
    field.Add<Pad>();

    // Higher than it looks, since fingers may miss it a little.
    auto& bar = AddObject(object, "hues");
    // The touch area sticks out (48 - 28) / 2 = 10 below and above the visible strip. It reaches
    // up to 38, still 8 short of the tones, which begin at 46.
    bar.Get<Rect>()->Across(0, TouchHeight, (BarHeight - TouchHeight) * 0.5f);
    Gradient rainbow;
    // Seven keys make six equal steps, and the last has the same red as the first because the hue
    // goes round. Within a step just one of red, green and blue changes, and evenly, so a straight
    // blend between keys gives the right hues.
    for (int i = 0; i <= 6; ++i) {
        const float hue = static_cast<float>(i) / 6;
        rainbow.keys.push_back({hue, Hsv{hue, 1, 1}.ToColour()});
    }
    auto& strip = AddGradient(bar, "rainbow", rainbow, Runs::Right);
    strip.cornerRadius = BarHeight * 0.5f;
    // Takes the extra 10 off both sides again, so the strip is drawn 28 high.
    RectOf(strip).Fill(0, (TouchHeight - BarHeight) * 0.5f, 0, (TouchHeight - BarHeight) * 0.5f);
    AddColourKnob(bar, 44);
    bar.Add<CanvasGroup>();
    bar.Add<Pad>().onlyAcross = true;
    return object.Add<ColourPicker>();
}

ScrollArea& Ui::AddScrollArea(SceneObject& parent, std::string name) {
    auto& scroll = AddView(parent, std::move(name));
    // The content starts without height, so the column has to size it to its children.
    scroll.content->Add<Stack>().fits = true;
    return scroll;
}

LongList& Ui::AddLongList(SceneObject& parent, std::string name, const Template& row, Vec2 cell, float spacing) {
    auto& scroll = AddView(parent, std::move(name));
    auto& grid = scroll.content->Add<Grid>();
    // A cell wider than any view leaves room for one per line, and stretchCells then brings it to
    // the view's width.
    grid.cell = {cell.x > 0 ? cell.x : 1e6f, cell.y};
    grid.spacing = Vec2(spacing);
    grid.stretchCells = grid.fits = true;
    grid.right = 20;  // clear of the scroll bar
    auto& list = scroll.Owner().Add<LongList>();
    list.row = row;
    return list;
}

Box& Ui::AddProgress(SceneObject& parent, std::string name, float amount, std::string_view colour) {
    // The name, the size and the place in the layout belong to the track, though the fill is what
    // comes back, for its fillAmount.
    auto& track = AddPart(parent, std::move(name), Plain(colour == "accent" ? "surfaceDarkControl" : "line", 7));
    RectOf(track).Sized(220, 14);
    auto& fill = AddPart(track.Owner(), "fill", Plain(colour, 7));
    fill.fillAmount = amount;
    // Mirror flips the object that has the Gauge, so the bar then fills from the other side.
    fill.Owner().Add<Gauge>();
    RectOf(fill).Fill();
    return fill;
}

Box& Ui::AddBadge(SceneObject& parent, std::string name, const Wording& text, std::string_view fill,
                  std::string_view textColour, std::string_view icon) {
    auto& object = Row(parent, std::move(name), 5);
    auto& stack = *object.Get<Stack>();
    stack.left = stack.right = 9;
    stack.along = Stack::Place::Middle;
    object.Get<Rect>()->Sized(0, 30);
    // With a height of 30 and a radius of 15 the ends are round, and this least width makes a
    // badge with a single digit a circle.
    object.Add<StackItem>().smallest = {30, 30};
    auto& box = object.Add<Box>();
    box.style = Plain(fill, 15);
    box.takesPointer = false;
    // Unlike a button, a badge without an icon has no such child to fill in later.
    if (!icon.empty()) AddIcon(object, "icon", icon, 18, textColour);
    AddLabel(object, "label", text, 16, textColour);
    return box;
}

// The control must have a child "label" with a Label. An input field calls its own "text", so it
// can't be passed here.
Label& Ui::LabelOf(const SceneObject& control) { return *control.Find("label")->Get<Label>(); }

SceneObject& Ui::AddCopy(SceneObject& parent, const Template& recipe) {
    auto& copy = recipe.Make(&parent);
    const auto* stack = parent.Get<Stack>();
    const auto* grid = parent.Get<Grid>();
    // `reversed` is the mark that Mirror leaves on rows and grids. Only the copy is turned, since
    // turning the parent would turn its older children back.
    if ((stack && stack->reversed) || (grid && grid->reversed)) Mirror(copy);
    return copy;
}

// Calling it twice on the same tree undoes it, so each object may be reached only once.
void Ui::Mirror(SceneObject& object) {
    if (auto* rect = object.Get<Rect>()) {
        // Kept because anchorMin is overwritten first. Anchors 0 to 0.25 become 0.75 to 1, pivot 0
        // becomes 1 and an x of 18 becomes -18.
        const float left = rect->anchorMin.x;
        rect->anchorMin.x = 1 - rect->anchorMax.x;
        rect->anchorMax.x = 1 - left;
        rect->pivot.x = 1 - rect->pivot.x;
        rect->anchoredPosition.x = -rect->anchoredPosition.x;
    }
    constexpr std::array<std::string_view, 5> Arrows = {"forward", "back", "next", "previous", "leave"};
    const auto* image = object.Get<Image>();
    // The arrow's place has already changed sides above; this turns the picture itself.
    if (image && std::ranges::find(Arrows, image->icon) != Arrows.end()) return Flip(object);
    // A piece of a ring is chosen by pointing in its direction, which is the same in every language.
    if (object.Get<Wedge>()) return;
    // A field of colours stays as it is; a bar of them is read like a slider.
    if (const auto* pad = object.Get<Pad>()) return pad->onlyAcross ? Flip(object) : void();
    // Returns without visiting the children: the negative scale mirrors them already, and going on
    // would turn them back.
    if (object.Get<Slider>() || object.Get<Toggle>() || object.Get<Gauge>() || object.Get<LineGraph>())
        return Flip(object);
    if (auto* stack = object.Get<Stack>()) {
        std::swap(stack->left, stack->right);
        // A row runs in the other direction; a column keeps its order and only changes the side
        // its children stand on.
        if (stack->axis == Stack::Axis::Row) {
            stack->reversed = !stack->reversed;
        } else {
            stack->across = Opposite(stack->across);
        }
    }
    if (auto* grid = object.Get<Grid>()) {
        std::swap(grid->left, grid->right);
        grid->reversed = !grid->reversed;
    }
    if (auto* label = object.Get<Label>()) label->align = Opposite(label->align);
    // Reached just by objects that were not flipped as a whole, so every child is still
    // unmirrored.
    for (std::size_t i = 0; i < object.ChildCount(); ++i) Mirror(object.Child(i));
}

}  // namespace Engine
