/*
 * Checks where interface objects end up, how text is cut into lines and runs, and what reaches the
 * picture. The layout tests build a small tree under a screen and read the result without running
 * a frame, so the layout has to follow a change at once. Their numbers are in layout units: the
 * screen is 720 units high at both window sizes used, and 1280 wide at first. The text tests call
 * the line breaker directly, and the last test draws and looks at pixels.
 */
#include "engine/app/Window.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Interface.h"
#include "engine/ui/TextLines.h"
#include "engine/ui/Ui.h"

using namespace Engine;

namespace {

class UiLayoutTest : public PlayTest {
protected:
    using PlayTest::PlayTest;
    // Writes the left, top, right and bottom edge of each child, rounded, so that one string
    // compare covers a whole parent. Y grows downwards here, while the offsets given to At grow
    // upwards: -20 from the top edge gives a top of 20. Each child needs a Rect.
    static std::string Places(const SceneObject& parent) {
        std::string places;
        for (std::size_t i = 0; i < parent.ChildCount(); ++i) {
            const Area area = parent.Child(i).Get<Rect>()->LayoutArea();
            for (const float value : {area.min.x, area.min.y, area.max.x, area.max.y}) {
                places += std::to_string(RoundToInt(value)) + " ";
            }
            places += "| ";
        }
        return places;
    }
};

class UiPictureTest : public UiLayoutTest {
protected:
    UiPictureTest() : UiLayoutTest(true) {}
};

// Joins the runs of a line in their drawing order. A width of 0 sets no limit, so only forced
// breaks remain.
std::vector<std::string> LinesOf(std::string_view text, float width) {
    std::vector<std::string> lines;
    for (const auto& line : TextLines::Break(text, {.size = 20, .width = width}).lines) {
        std::string whole;
        for (const auto& run : line.runs) whole += run.text;
        lines.push_back(whole);
    }
    return lines;
}

}  // namespace

TEST_F(UiLayoutTest, AnchorsPlaceWithinTheParent) {
    auto& screen = Ui::AddScreen("screen");
    Ui::AddObject(screen, "corner").Get<Rect>()->At({1, 1}, {-24, -20}).Sized(100, 50);
    Ui::AddObject(screen, "filling").Get<Rect>()->Fill(10, 20, 30, 40);
    Ui::AddObject(screen, "middle").Get<Rect>()->Sized(40, 40);
    EXPECT_EQ(Places(screen), "1156 20 1256 70 | 10 20 1250 680 | 620 340 660 380 | ");
    // This window is 2400 / 1080 * 720 = 1600 units wide. The corner box keeps its distance of 24
    // from the right edge, 1600 - 24 = 1576, and the filling one grows along.
    Window::Resize(2400, 1080);
    EXPECT_EQ(Places(screen), "1476 20 1576 70 | 10 20 1570 680 | 780 340 820 380 | ");
}

// The growing items share what the fixed one and two gaps leave: 400 - 90 - 2 * 10 = 290, so each
// gets 145. The hidden item takes neither room nor a gap.
TEST_F(UiLayoutTest, StackDividesFreeSpaceAmongGrowingItems) {
    auto& row = Ui::Row(Ui::AddScreen("screen"), "row", 10);
    row.Get<Rect>()->At({0, 1}).Sized(400, 60);
    Ui::AddObject(row, "fixed").Get<Rect>()->Sized(90, 60);
    for (const auto* name : {"one", "two"}) Ui::AddObject(row, name).Add<StackItem>().grow = 1;
    Ui::AddObject(row, "hidden").SetActive(false);
    const std::string hidden = "0 0 0 0 | ";
    row.Get<Stack>()->across = Stack::Place::Stretch;
    EXPECT_EQ(Places(row), "0 0 90 60 | 100 0 245 60 | 255 0 400 60 | " + hidden);
    // The row itself moves too, from 0..400 to 880..1280, and its first item now begins at the
    // right.
    Ui::Mirror(row);
    EXPECT_EQ(Places(row), "1190 0 1280 60 | 1035 0 1180 60 | 880 0 1025 60 | " + hidden);
}

TEST_F(UiLayoutTest, ProgressBarsAreMirroredAtAnyFillLevel) {
    auto& screen = Ui::AddScreen("screen");
    auto& full = Ui::AddProgress(screen, "full", 1);
    auto& half = Ui::AddProgress(screen, "half", 0.5f);
    Ui::Mirror(screen);
    EXPECT_EQ(full.Owner().LocalScale(), half.Owner().LocalScale());
    // Filled up between the two calls, the bar must still get its flip undone, so mirroring can't
    // depend on the fill level.
    half.fillAmount = 1;
    Ui::Mirror(screen);
    EXPECT_EQ(half.Owner().LocalScale(), Vec3(1));
}

TEST_F(UiLayoutTest, ArrowIconsAreMirroredEvenWhenSetAfterMirroring) {
    auto& screen = Ui::AddScreen("screen");
    auto& button = Ui::AddButton(screen, "go on", ControlStyle::Dark, "Go on", "check");
    const auto& icon = *button.Owner().Find("icon");
    Ui::Mirror(screen);
    for (const auto& [name, side] : {std::pair{"forward", -1.0f}, {"check", 1.0f}, {"back", -1.0f}}) {
        button.SetIcon(name);
        EXPECT_EQ(icon.LocalScale().x, side) << name;
    }
    Ui::Mirror(screen);
    EXPECT_EQ(icon.LocalScale().x, 1);
}

TEST_F(UiLayoutTest, FittingColumnGrowsWithItsText) {
    auto& column = Ui::Column(Ui::AddScreen("screen"), "column", 0);
    column.Get<Rect>()->At({0, 1}).Sized(100, 0);
    column.Get<Stack>()->fits = true;
    auto& label = Ui::AddLabel(column, "text", "one two three four five six", 20);
    label.wraps = true;
    label.lineHeight = 1;
    const float lines = column.Get<Rect>()->LayoutSize().y / 20;
    EXPECT_EQ(lines, 3);
    label.SetText("one");
    EXPECT_EQ(column.Get<Rect>()->LayoutSize().y, 20) << "in the same frame";
}

TEST_F(UiLayoutTest, TextBreaksInReadingOrder) {
    EXPECT_EQ(LinesOf("one two three", 85), (std::vector<std::string>{"one two", "three"}));
    EXPECT_EQ(LinesOf("a<br>b\nc", 0), (std::vector<std::string>{"a", "b", "c"}));
    // Lines don't break at French spaces.
    EXPECT_EQ(LinesOf("Oh là ! Dites « oui »", 1), (std::vector<std::string>{"Oh", "là !", "Dites", "« oui »"}));
    // Drawn from the left, so the first word is the last one here; the Latin name stays in its order.
    EXPECT_EQ(LinesOf("ﺪﺣﺍﻭ New York ﻥﺎﻨﺛﺍ", 90), (std::vector<std::string>{"New ﻥﺎﻨﺛﺍ", "ﺪﺣﺍﻭ York"}));
}

TEST_F(UiLayoutTest, TextTagsSetTheStyleAndAreNeverShown) {
    // The runs are a, b, c, de, the star and the rest. The unknown tag within de is dropped
    // without starting a new run, and a < that opens no tag stays as text.
    const auto runs = TextLines::Break("a<b>b</b><color=#yellow>c</color><#00FF0080>d<bounce>e<sprite=star> 1 < 2", {})
                          .lines.at(0)
                          .runs;
    ASSERT_EQ(runs.size(), 6u);
    EXPECT_TRUE(runs[1].bold);
    EXPECT_FALSE(runs[2].bold);
    EXPECT_EQ(runs[2].colour, Colour::FromHex("#FFEB04"));
    EXPECT_EQ(runs[3].text, "de");
    EXPECT_EQ(runs[3].colour, Colour::FromHex("#00FF0080"));
    EXPECT_EQ(runs[4].sprite, "star");
    EXPECT_EQ(runs[5].text, " 1 < 2");
}

TEST_F(UiLayoutTest, ClockTextKeepsItsWidthWhenTheTimeChanges) {
    for (const bool bold : {false, true}) {
        const TextLines::Format format{.bold = bold};
        EXPECT_FLOAT_EQ(TextLines::Break("11:11", format).size.x, TextLines::Break("20:48", format).size.x);
    }
}

TEST_F(UiPictureTest, MasksClipTheirContentAndTheScreenTakesASingleDrawCall) {
    auto& screen = Ui::AddScreen("screen");
    BoxStyle red;
    red.fill = {1, 0, 0, 1};
    auto& window = Ui::AddObject(screen, "window");
    window.Add<Mask>();
    window.Get<Rect>()->At({0, 1}).Sized(100, 100);
    // Wider than the mask but only half as high, so the right edge that is seen is the mask's and
    // the lower one is the box's own.
    Ui::AddBox(window, "red", red).Owner().Get<Rect>()->At({0, 1}).Sized(300, 50);
    Ui::AddLabel(screen, "text", "Text");
    Ui::AddIcon(screen, "icon", "star").Owner().Get<Rect>()->At({1, 1});
    Frames(1);

    const auto picture = Draw();
    const auto at = [&](int x, int y) {
        const auto* pixel = &picture->Pixels()[(y * picture->Width() + x) * 4];
        return pixel[0] == 255 && pixel[1] == 0;
    };
    EXPECT_TRUE(at(1, 1) && at(99, 49));
    EXPECT_FALSE(at(101, 1));
    EXPECT_FALSE(at(1, 51));
    EXPECT_EQ(Interface::DrawCalls(), 1);
}
