/*
 * Builds the news stand by the park and the newspaper that can be read there. AddNewsStand places
 * the model, letters its sign and front pages, and lays a canvas on the counter. PrintPaper then
 * sets out that canvas as a page and gives the empty labels and the picture to the NewsPaper
 * component, which thus has to be added first. The day, title, story and quote start out blank.
 */
#include "content/town/NewsStand.h"

#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownPlan.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "legacy/Game/NewsPaper/NewsPaper.h"
#include "legacy/Game/NewsPaper/NewsPaperUIManager.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;

Engine::Wording Text(const char* entry) { return {"NewspaperTable", entry}; }

/// On the copies that hang above the counter, and on those that lie there.
void WriteFrontPages(SceneObject& stand) {
    constexpr float Apart = 0.44f, Leans = -4, Lies = -90;
    // The words are solid letters, flattened to a twentieth of their depth so that they look
    // printed on the paper.
    const auto write = [&stand](Vec3 place, float pitch) {
        auto& name = AddSolidWord(stand, Text("The City Post"), place, 0.05f, "charcoal", 0.23f).Owner();
        name.SetLocalEuler({pitch, 0, 0});
        name.SetLocalScale({1, 1, 0.05f});
    };
    for (int i = 0; i < 3; ++i) {
        // The copies hang at x 0.66, 0.22 and -0.22, with one lying below each.
        const float x = 0.66f - Apart * static_cast<float>(i);
        write({x, 2.19f, 0.647f}, Leans);
        // The remainder mixes up the heights of the lying copies: 1.109, 1.144 and 1.074 from the
        // first to the last.
        write({x, 1.074f + 0.035f * static_cast<float>((i + 1) % 3), 0.27f}, Lies);
    }
}

/// The copy that the player reads.
void PrintPaper(SceneObject& board, Hollwick::NewsPaper& paper) {
    auto& sheet = Ui::AddBox(board, "sheet", {.fill = Engine::Colour::FromHex("#FBF6E9"), .radius = 6}).Owner();
    sheet.Get<Rect>()->Fill();
    auto& column = Ui::Column(sheet, "column", 14);
    column.Get<Rect>()->Fill(44, 26, 44, 30);
    auto& head = Ui::Row(column, "head", 10);
    head.Get<Rect>()->Sized(0, 60);
    paper.dayNameText = Ui::AddLabel(head, "day", "", 17, "textMuted", false);
    // As wide as the price on the other side. The name takes the space between two equal ends and
    // so stays centred on the page.
    paper.dayNameText->Owner().Get<Rect>()->Sized(150, 0);
    auto& name = Ui::AddLabel(head, "name", Text("The City Post"), 44);
    name.align = Engine::Align::Centre;
    name.Owner().Add<Engine::StackItem>().grow = 1;
    auto& price = Ui::AddLabel(head, "price", Text("Price"), 17, "textMuted", false);
    price.Owner().Get<Rect>()->Sized(150, 0);
    price.align = Engine::Align::Right;
    for (const float thick : {4.0f, 2.0f})
        Ui::AddBox(column, "line", {.fill = Theme::GetColour("text")}).Owner().Get<Rect>()->Sized(0, thick);
    auto& title = Ui::AddLabel(column, "title", "", 42);
    title.wraps = true;
    // A long title may shrink from 42 down to 30 before it runs out of room. At full size two
    // lines need 2 x 42 x 1.1 = 92.4, which just fits the 96 below.
    title.smallestSize = 30;
    title.lineHeight = 1.1f;
    title.Owner().Get<Rect>()->Sized(0, 96);
    auto& page = Ui::Row(column, "page", 28);
    page.Add<Engine::StackItem>().grow = 1;
    page.Get<Stack>()->across = Stack::Place::Start;
    auto& picture = Ui::AddObject(page, "picture").Add<Engine::Image>();
    picture.Owner().Get<Rect>()->Sized(480, 362);
    paper.newPaperImage = picture;
    paper.newsPaperStorageWarSprite = Engine::Texture::Load("town/paper.jpg");
    auto& words = Ui::Column(page, "words", 14);
    // As tall as the picture beside it, so both end at the same height.
    words.Get<Rect>()->Sized(0, 362);
    words.Add<Engine::StackItem>().grow = 1;
    auto& story = Ui::AddLabel(words, "story", "", 20, "text", false);
    story.wraps = true;
    story.alignVertical = Engine::AlignVertical::Top;
    story.lineHeight = 1.4f;
    // The story gets the height that the stitches and the quote leave over, which keeps those two
    // at the bottom however short the text is.
    story.Owner().Add<Engine::StackItem>().grow = 1;
    auto& stitches = Ui::AddObject(words, "stitches").Add<Engine::Stitches>();
    stitches.colour = Theme::GetColour("accent");
    stitches.Owner().Get<Rect>()->Sized(0, 2);
    paper.sozText = Ui::AddLabel(words, "quote", "", 20);
    paper.sozText->wraps = true;
    paper.sozText->Owner().Get<Rect>()->Sized(0, 84);
    auto& print = board.Add<Hollwick::NewsPaperUIManager>();
    paper.headerText = title;
    paper.haberText = story;
    // Here the labels are handed over once more as one list, so a label that is added to the page
    // has to be entered here as well if it is to be treated like these.
    print.newsPaperTexts = {paper.dayNameText, name, title, story, paper.sozText};
    paper.newsPaperUIManager = print;
    board.Add<Trekmont::UISystem::RightToLeftMirror>();
}

}  // namespace

void AddNewsStand(Engine::Scene& scene) {
    constexpr Vec3 BeforeThePark{2, 0, TownPlan::MainStreet - TownPlan::FrontAway - 0.55f};
    constexpr Vec3 OnTheCounter{-0.74f, 1.03f, 0.5f};
    auto& stand = AddStreetThing(scene, "news stand", BeforeThePark, FacingNorth, "pavement/news_stand",
                                 Print("page", "accent", "coral"));
    AddSolidWord(stand, {"Houses", "Board news"}, {0, 2.53f, 0.886f}, 0.34f, "cream", 1.14f);
    WriteFrontPages(stand);
    auto& paper = stand.Add<Hollwick::NewsPaper>();
    paper.SetInteractionText(Text("NewsPaper"));
    AddDeviceScreen(paper, "newspaper screen");
    auto& board = stand.AddChild("paper");
    board.SetLocalPosition(OnTheCounter);
    // Turned by 90 to lie flat, and by 174 instead of 180 so that it lies slightly askew.
    board.SetLocalEuler({90, 174, 0});
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {880, 640};
    // Turns the canvas units into a size in the world: 880 by 640 become 0.528 by 0.384.
    canvas.worldScale = 0.0006f;
    paper.paper = canvas;
    PrintPaper(board, paper);
}

}  // namespace Velmora
