/*
 * Works the ready-made controls by mouse, finger and keyboard and checks their values as well as
 * what their listeners are told. A fresh screen is made before each test, which adds its controls
 * there and then presses them by name or by position. Setting a value and setting it quietly are
 * kept apart: the quiet way must not call the listeners. Later tests turn to text editing, the
 * on-screen keyboard and a list that uses its rows again.
 */
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/PlayTest.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/LongList.h"
#include "engine/ui/MenuNavigation.h"
#include "engine/ui/Ui.h"

using namespace Engine;

namespace {

class UiWidgetsTest : public PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        screen = Ui::AddScreen("screen");
    }
    // Text and key arrive in the same frame, and the key is let go in the next. Letters need no
    // key here, and keys such as the arrows come with an empty text.
    void Type(const std::string& text, KeyCode key = KeyCode::None) {
        Input::FeedText(text);
        Input::FeedKey(key, true);
        Frames(1);
        Input::FeedKey(key, false);
        Frames(1);
    }
    Ref<SceneObject> screen;
};

}  // namespace

TEST_F(UiWidgetsTest, HeldButtonRepeatsAndDisabledButtonDoesNothing) {
    auto& button = Ui::AddButton(*screen, "more", ControlStyle::Plain, "+");
    int clicks = 0, steps = 0;
    button.OnClick.Add(nullptr, [&] { ++clicks; });
    button.OnHeld.Add(nullptr, [&] { ++steps; });
    button.repeats = true;
    Time::SetScale(0);  // menus work while the game is paused
    // Steps fall at 0, 0.1, 0.2, 0.3, 0.4 and 0.5 s, and the one at 0.6 s would come too late, so
    // there are 6. The whole hold is still a single click.
    Hold("more", 0.55f);
    EXPECT_EQ(steps, 6) << "at once, and every 0.1 s";
    EXPECT_EQ(clicks, 1);

    button.SetInteractable(false);
    Press("more");
    button.Click();
    EXPECT_EQ(clicks, 1);
}

TEST_F(UiWidgetsTest, SliderKeepsToItsRange) {
    auto& slider = Ui::AddSlider(*screen, "volume");
    std::vector<float> told;
    slider.OnChanged.Add(nullptr, [&](float value) { told.push_back(value); });
    // With whole numbers both calls near 29 end at the same value, so it is told once. 1000 is cut
    // to 100, and the quiet 50 isn't told at all.
    slider.SetRange(0, 100, true);
    slider.Set(0.29f * 100);
    slider.Set(29);
    slider.Set(1000);
    slider.SetQuietly(50);
    EXPECT_EQ(told, (std::vector<float>{29, 100}));

    const Vec2 middle = slider.Owner().Get<Rect>()->ScreenPosition();
    Input::FeedPointer(1, middle + Vec2(40, 0), true);
    Frames(1);
    EXPECT_GT(slider.Value(), 60);
    Input::FeedPointer(1, middle - Vec2(900, 0), true);
    Frames(1);
    EXPECT_EQ(slider.Value(), 0) << "follows the finger beyond its end";
}

TEST_F(UiWidgetsTest, ColourPickerReturnsTheTouchedColour) {
    auto& picker = Ui::AddColourPicker(*screen, "colour");
    int told = 0;
    picker.OnChanged.Add(nullptr, [&](const Colour&) { ++told; });
    for (const auto* hex :
         {"#E86F5AFF", "#3E9C92FF", "#86B8DCFF", "#000000FF", "#FFFFFFFF", "#4D4E58FF", "#0000FFFF"}) {
        picker.SetQuietly(Colour::FromHex(hex));
        EXPECT_EQ(picker.Value().ToHex(), hex);
    }
    EXPECT_EQ(told, 0);

    Vec2 finger{0};
    // Presses a part of the picker at an offset from its middle. The finger stays down, so a
    // second call is a drag, which goes on counting outside the part.
    const auto touch = [&](const char* part, Vec2 offset) {
        const auto* rect = screen->Find(std::string("colour/") + part)->Get<Rect>();
        finger = rect->ScreenPosition() + offset;
        Input::FeedPointer(1, finger, true);
        Frames(1);
    };
    const auto lift = [&] {
        Input::FeedPointer(1, finger, false);
        Frames(1);
    };
    Frames(1);
    touch("tones", Vec2(0));
    touch("tones", {-900, 900});
    EXPECT_EQ(picker.Value().ToHex(), "#000000FF") << "follows the finger beyond the corner";
    lift();
    // The middle of the hues is cyan. The colour stays black whatever the hue, so the picker has
    // to keep the hue apart from it, or the choice would be lost here.
    touch("hues", Vec2(0));
    lift();
    touch("tones", Vec2(0));
    touch("tones", {900, -900});
    EXPECT_EQ(picker.Value().ToHex(), "#00FFFFFF") << "the hue was chosen while all was black";
    lift();
    // One step to the left takes a little strength from the colour: red rises from 0 to 3 of 255,
    // about a hundredth.
    Type("", KeyCode::LeftArrow);
    EXPECT_EQ(picker.Value().ToHex(), "#03FFFFFF") << "keys go on where the finger was";
}

TEST_F(UiWidgetsTest, DropdownListenerCanReplaceTheOptions) {
    auto& dropdown = Ui::AddDropdown(*screen, "order", {"a", "b", "c"});
    int told = 0;
    // Runs while the choice is still being handled. The three options become two, and the value
    // set here must not be overwritten afterwards by the one that was pressed. The quiet set keeps
    // the listener from calling itself.
    dropdown.OnChanged.Add(nullptr, [&](int) {
        ++told;
        dropdown.SetOptions({"x", "y"});
        dropdown.SetQuietly(1);
    });
    Frames(1);
    Press("order");
    Frames(1);
    ASSERT_TRUE(dropdown.IsOpen());
    Press("2");
    EXPECT_FALSE(dropdown.IsOpen());
    EXPECT_EQ(told, 1);
    EXPECT_EQ(dropdown.Value(), 1);
    Frames(1);

    Press("order");
    Frames(1);
    Input::FeedPointer(1, {20, 20}, true);
    Frames(1);
    EXPECT_FALSE(dropdown.IsOpen()) << "a press beside it closes it";
    dropdown.SetQuietly(-1);
    EXPECT_EQ(dropdown.Value(), 0) << "out of range is kept within";
}

TEST_F(UiWidgetsTest, MenusCanBeUsedWithTheKeyboardAlone) {
    screen->Add<MenuNavigation>();
    auto& menu = Ui::Column(*screen, "menu", 10);
    menu.Get<Rect>()->Sized(300, 300);
    auto& language = Ui::AddDropdown(menu, "language", {"a", "b", "c"});
    auto& loudness = Ui::AddSlider(menu, "loudness");
    loudness.SetQuietly(0.5f);
    auto& back = Ui::AddButton(menu, "back", ControlStyle::Primary, "Back");
    int left = 0;
    back.OnClick.Add(nullptr, [&] { ++left; });
    const auto press = [this](std::initializer_list<KeyCode> keys) {
        for (const auto key : keys) Type("", key);
    };
    press({KeyCode::DownArrow, KeyCode::Return});
    EXPECT_EQ(left, 1) << "the keys begin with what the menu is there for";
    press({KeyCode::UpArrow, KeyCode::RightArrow});
    EXPECT_NEAR(loudness.Value(), 0.55f, 1e-3f);
    // Up to the dropdown and open it, then down twice and up once: from a over b to c and back to
    // b. The value stays at 0 until Return takes b.
    press({KeyCode::UpArrow, KeyCode::Return, KeyCode::DownArrow, KeyCode::DownArrow, KeyCode::UpArrow});
    EXPECT_EQ(language.Value(), 0) << "nothing is chosen yet";
    press({KeyCode::Return});
    EXPECT_EQ(language.Value(), 1);
    EXPECT_FALSE(language.IsOpen());
    press({KeyCode::DownArrow, KeyCode::DownArrow, KeyCode::Return});
    EXPECT_EQ(left, 2);
}

TEST_F(UiWidgetsTest, SliderKnobDoesNotJumpWhenGrabbed) {
    auto& slider = Ui::AddSlider(*screen, "loudness");
    slider.SetQuietly(0.3f);
    Frames(1);
    const auto& knob = *slider.Owner().Find("run/knob")->Get<Rect>();
    // 10 pixels beside the middle of the knob. Pressing there must not move it, and the distance
    // is kept during the drag, so 40 pixels of finger are 40 of knob.
    const Vec2 middle = knob.ScreenPosition(), beside = middle + Vec2(10, 0);
    Input::FeedPointer(1, beside, true);
    Frames(1);
    EXPECT_EQ(slider.Value(), 0.3f);
    Input::FeedPointer(1, beside + Vec2(40, 0), true);
    Frames(1);
    Input::FeedPointer(1, beside + Vec2(40, 0), false);
    Frames(1);
    EXPECT_NEAR(knob.ScreenPosition().x, middle.x + 40, 1);
}

TEST_F(UiWidgetsTest, ListsWithoutButtonsScrollWithTheArrowKeys) {
    screen->Add<MenuNavigation>();
    auto& list = Ui::AddScrollArea(*screen, "news");
    for (int i = 0; i < 40; ++i) Ui::AddLabel(*list.content, "line", "news");
    Frames(2);
    Type("", KeyCode::DownArrow);
    const float first = list.Offset();
    EXPECT_GT(first, 0);
    Type("", KeyCode::DownArrow);
    EXPECT_GT(list.Offset(), first);
}

TEST_F(UiWidgetsTest, InputFieldReportsOnlyRealChanges) {
    auto& field = Ui::AddInputField(*screen, "price");
    field.accepts = InputField::Accepts::Number;
    field.characterLimit = 5;
    std::vector<std::string> changes, ends;
    // If setting the same text were told again, this listener would call itself without end.
    field.OnChanged.Add(nullptr, [&](const std::string& text) {
        changes.push_back(text);
        if (text == "12") field.SetText("12");  // the same again is no change
    });
    field.OnEndEdit.Add(nullptr, [&](const std::string& text) { ends.push_back(text); });
    Frames(1);
    Type("9");
    EXPECT_EQ(field.Text(), "") << "nobody is typing yet";

    Press("price");
    EXPECT_TRUE(InputField::IsTyping());
    // The x is no part of a number and is left out without a report, so this makes two changes, 1
    // and 12. The backspace makes the third.
    Type("1x2");
    Type("\b");
    EXPECT_EQ(changes, (std::vector<std::string>{"1", "12", "1"}));
    Type("", KeyCode::Home);
    // Goes in before the 1. With a limit of 5 there is room for four more characters, so 7 and 8
    // are refused.
    Type("-.5678");
    EXPECT_EQ(field.Text(), "-.561");
    Type("\r", KeyCode::Return);
    EXPECT_EQ(ends, std::vector<std::string>{"-.561"});
    EXPECT_FALSE(InputField::IsTyping());

    Press("price");
    Input::FeedPointer(1, {20, 20}, true);
    Frames(1);
    EXPECT_EQ(ends.size(), 2u) << "leaving it ends the typing too";
}

TEST_F(UiWidgetsTest, InputFieldSupportsDesktopEditingShortcuts) {
    auto& field = Ui::AddInputField(*screen, "name");
    field.characterLimit = 8;
    field.SetText("Nadia");
    Frames(1);
    Press("name");
    const auto control = [this](KeyCode key) {
        Input::FeedKey(KeyCode::LeftControl, true);
        Type("", key);
        Input::FeedKey(KeyCode::LeftControl, false);
    };
    control(KeyCode::A);
    control(KeyCode::C);
    Type("Ann");
    EXPECT_EQ(field.Text(), "Ann");
    control(KeyCode::V);
    EXPECT_EQ(field.Text(), "AnnNadia") << "as long as it may be";
    // Returns a copy of the border, so calm keeps the look from before the refused letter.
    const auto rim = [&field] { return field.Owner().Get<Box>()->style.border; };
    const auto calm = rim();
    Type("x");
    EXPECT_NE(rim(), calm) << "what isn't taken is seen";
    Type("\b");
    EXPECT_EQ(rim(), calm);
    Type("a");

    control(KeyCode::A);
    Type("", KeyCode::Home);
    Type("", KeyCode::Delete);
    EXPECT_EQ(field.Text(), "nnNadia") << "moving the cursor clears the selection";
    control(KeyCode::A);
    control(KeyCode::X);
    EXPECT_EQ(field.Text(), "");
    control(KeyCode::V);
    // Both keys go down and up again before a frame runs, and the backspace joins them in that
    // frame. Control and A must still select everything, though neither is held by then, or the
    // backspace would take a single letter.
    for (const bool down : {true, false}) {
        for (const auto key : {KeyCode::LeftControl, KeyCode::A}) Input::FeedKey(key, down);
    }
    Type("\b");
    EXPECT_EQ(field.Text(), "") << "all within one long frame";
}

/// Each step on a text that was just clicked into, with the caret at its end.
TEST_F(UiWidgetsTest, InputFieldSelectsTextWithShiftAndMovementKeys) {
    auto& field = Ui::AddInputField(*screen, "name");
    Frames(1);
    using enum KeyCode;
    struct Case {
        const char* text;
        std::vector<KeyCode> plain, withShift;
        const char* after;  // an "x" was typed
    };
    // The plain keys move the caret from the end, and the shifted ones select. In the first case
    // Home and two steps to the right select Na, which x replaces: xdia. In the fourth, two steps
    // left and one back leave only the last a selected: Nadix.
    for (const auto& [text, plain, withShift, after] : std::vector<Case>{
             {"Nadia", {Home}, {RightArrow, RightArrow}, "xdia"},
             {"Nadia", {LeftArrow}, {Home}, "xa"},
             {"Nadia", {Home, RightArrow}, {End}, "Nx"},
             {"Nadia", {}, {LeftArrow, LeftArrow, RightArrow}, "Nadix"},
             {"متجر", {Home}, {LeftArrow}, "xتجر"},  // reading goes on to the left
             {"متجر", {}, {RightArrow, RightArrow}, "متx"},
         }) {
        field.SetText(text);
        Press("name");
        Type("", End);
        for (const auto key : plain) Type("", key);
        Input::FeedKey(LeftShift, true);
        for (const auto key : withShift) Type("", key);
        Input::FeedKey(LeftShift, false);
        Type("x");
        EXPECT_EQ(field.Text(), after);
        Type("", Return);
    }
}

TEST_F(UiWidgetsTest, InputFieldSelectsTextByDraggingAndDoubleClicking) {
    auto& field = Ui::AddInputField(*screen, "name");
    const auto& label = field.Owner().Find("text")->Get<Label>();
    // Gives the place just behind the given text. The measured width is added in layout units and
    // then scaled, because pointers are fed in window pixels.
    const auto letter = [&](const char* before) {
        const Area area = label->Owner().Get<Rect>()->LayoutArea();
        return Vec2(area.min.x + label->Measure(before).x, area.Centre().y) * Canvas::Scale();
    };
    for (const bool isDragged : {false, true}) {
        field.SetText("Old Mill Shop");
        Frames(30);
        const Vec2 start = letter("Old "), end = letter("Old Mill");
        // For a drag the loop ends after the first press, and the mouse then moves to the end of
        // the word. Otherwise it goes down, up and down again at the start, and the second press
        // picks the whole word.
        for (const bool down : {true, false, true}) {
            Input::FeedPointer(0, start, down);
            Frames(1);
            if (isDragged) break;
        }
        Input::FeedPointer(0, isDragged ? end : start, true);
        Frames(1);
        Input::FeedPointer(0, isDragged ? end : start, false);
        Frames(1);
        Type("New");
        EXPECT_EQ(field.Text(), "Old New Shop") << (isDragged ? "dragged" : "clicked twice");
        Type("", KeyCode::Return);
    }
}

TEST_F(UiWidgetsTest, TouchOpensTheOnScreenKeyboard) {
    auto& price = Ui::AddInputField(*screen, "price");
    price.accepts = InputField::Accepts::Number;
    auto& name = Ui::AddInputField(*screen, "name");
    name.Owner().Get<Rect>()->anchoredPosition.y = 200;
    Frames(1);
    const auto tap = [this](const char* control) {
        Tap(Scenes::FindObject(control)->Get<Rect>()->ScreenPosition());
        Play(0.4f);
    };
    for (const char* control : {"price", "1", "2", "erase", "5", "done typing"}) tap(control);
    EXPECT_EQ(price.Text(), "15");
    EXPECT_FALSE(IsShown("done typing"));

    // The key is called a, but the first letter of a name comes out as a capital.
    for (const char* control : {"name", "a", "n", "n", "space", "7"}) tap(control);
    EXPECT_EQ(name.Text(), "Ann 7");
    Hold("erase", 1.2f);
    EXPECT_EQ(name.Text(), "") << "held, it takes one after the other";
    Input::FeedPointer(0, {400, 600}, true);
    Frames(2);
    EXPECT_FALSE(IsShown("done typing")) << "who has a mouse has keys";
}

TEST_F(UiWidgetsTest, OnScreenNumberKeysDoNotCoverTheFieldsRow) {
    auto& line = Ui::Row(*screen, "line", 8);
    line.Get<Rect>()->At({1, 0.5f}, {-20, 0}).Sized(340, 60);
    const auto& dollar = *Ui::AddLabel(line, "dollar", "$", 26).Owner().Get<Rect>();
    auto& price = Ui::AddInputField(line, "price");
    price.accepts = InputField::Accepts::Number;
    price.Owner().Add<StackItem>().grow = 1;
    Frames(2);
    Tap(price.Owner().Get<Rect>()->ScreenPosition());
    Play(0.4f);
    const auto& keys = *Scenes::FindObject("screen keys")->Find("panel")->Get<Rect>();
    // The right edge for a side of 1 and the left one for -1, in pixels. The position is in pixels
    // already, while the size is in units and needs the scale.
    const auto edge = [](const Rect& rect, float side) {
        return rect.ScreenPosition().x + side * rect.LayoutSize().x / 2 * Canvas::Scale();
    };
    EXPECT_LT(edge(keys, 1), edge(dollar, -1));
}

TEST_F(UiWidgetsTest, OnScreenLetterKeysDoNotCoverTheField) {
    auto& name = Ui::AddInputField(*screen, "name");
    auto& field = *name.Owner().Get<Rect>();
    // Near the top, just above and just below the middle at 360, and near the bottom, so the keys
    // can't keep to one place.
    for (const float down : {100, 330, 392, 650}) {
        field.At({0.5f, 1}, {0, -down}).Sized(300, 54);
        field.pivot = Vec2(0.5f);
        Frames(2);
        Tap(field.ScreenPosition());
        Play(0.4f);
        const auto& keys = *Scenes::FindObject("screen keys")->Find("panel")->Get<Rect>();
        // The distance between the two middles, in units. Nothing overlaps if it is at least half
        // of both heights together.
        const float apart = std::abs(keys.ScreenPosition().y - field.ScreenPosition().y) / Canvas::Scale();
        EXPECT_GE(apart, (keys.LayoutSize().y + field.LayoutSize().y) / 2) << down;
        Control::ClearFocus();
        Frames(2);
    }
}

TEST_F(UiWidgetsTest, ArabicOnScreenKeyboardCanTypeLatinLetters) {
    Localisation::Select("ar");
    auto& name = Ui::AddInputField(*screen, "name");
    Frames(1);
    // The capitals key turns the Arabic letters into Latin ones, but the keys keep their names:
    // the two pressed in between give Q and W. A second press turns them back.
    for (const char* control : {"name", "م", "capitals", "ض", "ص", "capitals", "م"}) {
        Tap(Scenes::FindObject(control)->Get<Rect>()->ScreenPosition());
        Play(0.4f);
    }
    EXPECT_EQ(name.Text(), "مQWم");
    // The language isn't part of this test's own objects, so it is put back by hand. A failed
    // EXPECT doesn't end the test, so this line is reached after one as well.
    Localisation::Select("en");
}

/// The entry of each row that is shown, in their order.
std::vector<int> Shown(const LongList& list) {
    std::vector<int> entries;
    const auto& content = *list.Owner().Get<ScrollArea>()->content;
    for (std::size_t i = 0; i < content.ChildCount(); ++i) {
        // Rows out of use stay in the content but are inactive. The number is read back from the
        // label, so this works only for a list whose fill writes the entry there.
        if (content.Child(i).ActiveSelf()) entries.push_back(std::stoi(content.Child(i).Get<Label>()->Text()));
    }
    return entries;
}

TEST_F(UiWidgetsTest, LongListsCreateOnlyTheVisibleRows) {
    int made = 0, filled = 0;
    const Template row("TestRow", [&](SceneObject& object) {
        object.Add<Rect>();
        object.Add<Label>();
        ++made;
    });
    auto& window = Ui::AddObject(*screen, "window");
    window.Get<Rect>()->Sized(420, 400);
    auto& list = Ui::AddLongList(window, "list", row, {180, 92});  // two columns, four lines in view
    list.fill = [&](SceneObject& object, int entry) {
        object.Get<Label>()->SetText(std::to_string(entry));
        ++filled;
    };
    list.SetCount(999);
    auto& scroll = *list.Owner().Get<ScrollArea>();
    // Four lines of 92 take 368 of the 400 units, so part of a fifth is in view: 5 * 2 = 10 rows.
    EXPECT_EQ(Shown(list), (std::vector{0, 1, 2, 3, 4, 5, 6, 7, 8, 9}));
    const auto* third = &scroll.content->Child(2);

    filled = 0;
    // Scrolls far enough for the first line to leave and one more to come in. Only its two rows
    // are filled again, and the others move up in the order of the children.
    Input::FeedScroll(-2);
    Input::FeedPointer(0, window.Get<Rect>()->ScreenPosition(), false);
    Frames(2);
    EXPECT_EQ(Shown(list).front(), 2);
    EXPECT_EQ(&scroll.content->Child(0), third) << "what stays in sight stays the same row";
    EXPECT_EQ(filled, 2);

    list.Reveal(3);
    EXPECT_EQ(Shown(list).front(), 2) << "it can be seen already";
    list.Reveal(998);
    EXPECT_EQ(Shown(list).back(), 998);
    const float end = scroll.Offset();
    scroll.SetPosition(1);
    EXPECT_EQ(scroll.Offset(), end);
    // The way to the last entry and back into place has built no further row: the first ten serve
    // the whole list.
    EXPECT_EQ(made, 10);

    list.Reveal(500);
    // At 200 one column of 180 fits, at 620 three do. Entry 500 lands on another line each time
    // and must stay in view, and just once.
    for (const float width : {200.0f, 620.0f}) {
        window.Get<Rect>()->Sized(width, 400);
        Play(0.2f);
        const auto shown = Shown(list);
        EXPECT_EQ(std::ranges::count(shown, 500), 1) << width;
    }

    list.SetCount(3);
    EXPECT_EQ(Shown(list), (std::vector{0, 1, 2}));
    EXPECT_EQ(scroll.Offset(), 0);
    list.SetCount(0);
    EXPECT_TRUE(Shown(list).empty());
}

TEST_F(UiWidgetsTest, ToggleReportsAChangeOnceAndAQuietChangeNever) {
    auto& toggle = Ui::AddToggle(*screen, "sound", true);
    std::vector<bool> told;
    toggle.OnChanged.Add(nullptr, [&](bool on) { told.push_back(on); });
    // It is on already, so nothing is told. The quiet change turns it off in silence, and the
    // press turns it on again, which is the one report.
    toggle.Set(true);
    toggle.SetQuietly(false);
    Frames(1);
    Press("sound");
    EXPECT_EQ(told, std::vector<bool>{true});
}
