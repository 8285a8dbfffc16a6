/*
 * Builds the skills page over the town and the key in the view that opens it. Two boards, one for
 * the town and one for the farm, lie in the same place, and two tabs are handed to SkillsUI to go
 * with them. Each board hangs its chains from a rail, and each chain is a ring, a run of tiles
 * joined by threads, and a name below. A panel at the right has room for the chosen skill and the
 * button that unlocks it. The view's "hud/page" must exist before this runs, because the key is
 * put there.
 */
#include "content/screens/SkillsScreen.h"

#include <string>

#include "content/screens/ActionKeyMaker.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/TownPages.h"
#include "content/town/Skills.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/Game/Skills/SkillUI.h"
#include "legacy/Game/Skills/SkillsUI.h"
#include "store/UI/HidesWithHud.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Hollwick::SkillTree;
using Hollwick::SkillUI;

// Head and Below are the space kept above and below the boards, and SideWidth belongs to the panel
// of the chosen skill. Both the board and that panel use them, so they stay clear of each other.
constexpr float Head = 88, Below = 20, SideWidth = 376, Gap = 16;
// The tree, from the middle of the board.
constexpr float Column = 114, Step = 146, Tile = 100, Corner = 24, Rail = 48, FirstTile = 105;

Engine::Wording Text(const std::string& entry) { return {"SkillTable", entry}; }

// `corner` serves as the anchor on the tile and sets the direction in which the badge sticks out.
SceneObject& AddBadge(SceneObject& tile, const char* icon, Vec2 corner, const char* fill) {
    constexpr float Size = 30;
    auto& badge = Ui::AddBox(tile, icon, {.fill = Theme::GetColour(fill), .radius = Size / 2});
    badge.takesPointer = false;
    // Taking away the middle gives the direction outwards, half a unit on each axis, so the badge
    // overhangs by 8. The corner {1, 0}, at the bottom right, gives {8, -8}.
    auto& place = badge.Owner().Get<Rect>()->At(corner, (corner - Vec2(0.5f)) * 16.0f);
    place.Sized(Size, Size);
    Ui::AddIcon(badge.Owner(), "icon", icon, 17, "textOnDark").Owner().Get<Rect>()->At({0.5f, 0.5f});
    // The tile is a button that lays out its children, and without this the badge would be moved
    // into that layout.
    badge.Owner().Add<Engine::StackItem>().ignored = true;
    return badge.Owner();
}

// `place` is the middle of the tile's top edge, measured from the middle of the board's top edge,
// so y is negative. The thread is made before the button and so lies behind it.
SkillUI& AddTile(SceneObject& tree, const SkillTree::Chain& chain, std::size_t id, Vec2 place, float threadLength) {
    auto& stitches = Ui::AddObject(tree, "thread").Add<Engine::Stitches>();
    stitches.takesPointer = false;
    // The thread starts its own length above the tile and ends at the tile's top edge. With a tile
    // at -251 and a length of 46 it runs from -205 to -251.
    stitches.Owner().Get<Rect>()->At({0.5f, 1}, {place.x, place.y + threadLength}).Sized(4, threadLength);

    auto& button =
        Ui::AddButton(tree, std::string("skill ") + chain.name + " " + std::to_string(id), ControlStyle::Dark, "");
    ScreenParts::AddClickSound(button);
    button.cornerRadius = Corner;
    auto& object = button.Owner();
    object.Get<Rect>()->At({0.5f, 1}, place).Sized(Tile, Tile);
    auto& face = Ui::AddBox(object, "face", {.fill = {}, .radius = Corner});
    // The face covers the whole button, so it must let the pointer through for the button to get
    // the clicks.
    face.takesPointer = false;
    face.easing = 0.15f;
    face.Owner().Get<Rect>()->Fill();
    face.Owner().Add<Engine::StackItem>().ignored = true;
    auto& cell = object.Add<SkillUI>();
    cell.button = button;
    cell.face = face;
    cell.icon = Ui::AddIcon(face.Owner(), "picture", chain.icon, 48);
    cell.icon->Owner().Get<Rect>()->At({0.5f, 0.5f});
    cell.thread = stitches;
    cell.lockImage = AddBadge(object, "lock", {1, 0}, "surfaceDarkEdge");
    cell.unlockedImage = AddBadge(object, "check", {1, 1}, "positive");
    return cell;
}

// `x` is the middle of the chain. `length` is the number of its skills and must be at least 1,
// because the name is placed below the last tile.
void AddChain(SceneObject& tree, Hollwick::SkillsUI& ui, const SkillTree::Chain& chain, float x, std::size_t length) {
    constexpr float Ring = 24;
    auto& ring = Ui::AddObject(tree, "ring").Add<Engine::Ring>();
    ring.colour = Theme::GetColour("textOnDarkMuted");
    ring.width = 5;
    ring.takesPointer = false;
    // The position is that of the ring's top edge, so half its size is added to put its middle on
    // the rail, 48 below the top of the board.
    ring.Owner().Get<Rect>()->At({0.5f, 1}, {x, Ring / 2 - Rail}).Sized(Ring, Ring);

    // Each chain gets its own list of cells, in the order in which the chains are added. The
    // reference stays good through the loop because nothing in it adds another list to ui.cells.
    auto& cells = ui.cells.emplace_back();
    for (std::size_t id = 0; id < length; ++id) {
        // Tiles go downwards from the first skill: -105, -251, -397 and so on.
        const float top = -FirstTile - Step * static_cast<float>(id);
        // The first thread bridges the gap from the ring to the first tile, 105 - 48 - 12 = 45.
        // The later ones bridge the gap between two tiles, 146 - 100 = 46.
        const float thread = id == 0 ? FirstTile - Rail - Ring / 2 : Step - Tile;
        cells.emplace_back(AddTile(tree, chain, id, {x, top}, thread));
    }
    auto& name = Ui::AddLabel(tree, "name", Text(chain.name), 18, "textOnDark");
    name.align = Engine::Align::Centre;
    name.smallestSize = 13;
    // This is the foot of the last tile and 12 more. Four skills give 105 + 438 + 100 + 12 = 655.
    const float below = FirstTile + Step * static_cast<float>(length - 1) + Tile + 12;
    name.Owner().Get<Rect>()->At({0.5f, 1}, {x, -below}).Sized(Column - 6, 30);
}

/// The chains from `first` to before `last`, side by side.
SceneObject& AddSkillTree(SceneObject& page, Hollwick::SkillsUI& ui, std::size_t first, std::size_t last) {
    auto& board = Ui::AddPanel(page, "board").Owner();
    // The right margin leaves out the side panel, 376 + 16 + 24 = 416, so that the board never
    // runs under it.
    board.Get<Rect>()->Fill(Theme::GetSize("space.screenEdge"), Head, SideWidth + Gap + 24, Below);
    const auto count = static_cast<float>(last - first);
    auto& rail = Ui::AddBox(board, "rail", {.fill = Engine::Colour::FromHex("#C08A42"), .radius = 6}).Owner();
    // Half the rail's height is added, so that its middle lies 48 below the top, in line with the
    // rings. It is made before the chains and so lies behind them.
    rail.Get<Rect>()->At({0.5f, 1}, {0, 6 - Rail}).Sized(Column * count - 14, 12);

    // This local holder only serves to tell how many skills each chain has. The cells take nothing
    // else from it.
    SkillTree::SkillHolder all;
    FillSkills(all);
    for (std::size_t i = first; i < last; ++i) {
        // Spreads the chains evenly about the middle. Four of them come to -171, -57, 57 and 171.
        const float x = (static_cast<float>(i - first) - (count - 1) / 2) * Column;
        const auto& chain = SkillTree::Chains.at(i);
        // chain.skills is a pointer to a member, which picks this chain's list out of the holder.
        AddChain(board, ui, chain, x, (all.*chain.skills).size());
    }
    auto& hint = Ui::Row(board, "hint", 10);
    hint.Get<Rect>()->At({0.5f, 0}, {0, 18}).Sized(0, 30);
    hint.Get<Engine::Stack>()->fits = true;
    hint.Get<Engine::Stack>()->across = Engine::Stack::Place::Middle;
    Ui::AddIcon(hint, "icon", "info", 22, "textOnDarkMuted");
    Ui::AddLabel(hint, "text", Text("Each skill opens the next"), 18, "textOnDarkMuted", false);
    return board;
}

Engine::Button& AddTab(SceneObject& page, const char* name, const char* icon, float x) {
    auto& tab = Ui::AddButton(page, name, ControlStyle::Dark, Text(name), icon);
    tab.Owner().Get<Rect>()->At({0, 1}, {x, -20}).Sized(170, 52);
    ScreenParts::AddClickSound(tab);
    return tab;
}

// Makes the texts without words and the picture with a star, and gives them to SkillsUI to fill.
void AddChosen(SceneObject& page, Hollwick::SkillsUI& ui) {
    auto& side = Ui::AddPanel(page, "chosen").Owner();
    auto& place = side.Get<Rect>()->Fill(0, Head, Theme::GetSize("space.screenEdge"), Below);
    // Fill anchors the panel to both sides. Moving the left anchor and the pivot to the right edge
    // turns size.x into a real width, measured leftwards from there, while the height still
    // follows the page.
    place.anchorMin.x = place.pivot.x = 1;
    place.size.x = SideWidth;
    place.anchoredPosition.x = -Theme::GetSize("space.screenEdge");
    auto& column = Ui::Column(side, "column", 12);
    column.Get<Rect>()->Fill(24);
    auto& frame = Ui::AddObject(column, "frame");
    frame.Get<Rect>()->Sized(0, 116);
    auto& tile = Ui::AddBox(frame, "tile", {.fill = Theme::GetColour("surfaceDarkRaised"), .radius = 20}).Owner();
    tile.Get<Rect>()->At({0, 1}).Sized(104, 104);
    ui.skillImage = Ui::AddIcon(tile, "icon", "star", 56, "accent");
    ui.skillImage->Owner().Get<Rect>()->At({0.5f, 0.5f});
    const auto addText = [&](const char* name, float size, const char* colour, bool bold) -> Engine::Label& {
        auto& label = Ui::AddLabel(column, name, "", size, colour, bold);
        label.wraps = true;
        return label;
    };
    ui.skillNameText = addText("skill name", 28, "textOnDark", true);
    ui.skillDescriptionText = addText("description", 20, "textOnDark", false);
    ui.skillDescriptionText2 = addText("more", 18, "textOnDarkMuted", false);
    // Takes the spare height, so the unlock button stays at the foot whatever the length of the
    // texts above.
    Ui::AddObject(column, "room").Add<Engine::StackItem>().grow = 1;
    auto& unlock = Ui::AddButton(column, "unlock skill", ControlStyle::Primary, Text("Unlock"), "lock");
    unlock.Owner().Get<Rect>()->Sized(0, 72);
    ScreenParts::AddClickSound(unlock);
    ui.unlockedButton = unlock;
}

}  // namespace

void AddSkillsScreen(SceneObject& screen) {
    const auto made = TownPages::AddOver<Hollwick::SkillsUI>(screen, "skills");
    auto& ui = made.page;
    auto& page = made.content;
    const float edge = Theme::GetSize("space.screenEdge");
    auto& title = Ui::AddLabel(page, "title", Text("Skills"), 32, "textOnDark");
    title.smallestSize = 20;
    title.Owner().Get<Rect>()->At({0, 1}, {edge, -20}).Sized(190, 52);
    auto& points = AddBubble(page, "points", "hud");
    // The extra 64 leaves room for the close button in the corner.
    points.Get<Rect>()->At({1, 1}, {-edge - 64, -18}).Sized(0, 52);
    Ui::AddIcon(points, "icon", "star", 24, "accent");
    ui.globalXP = Ui::AddLabel(points, "text", "", 22, "textOnDark");
    auto& close = ScreenParts::AddIconButton(page, "close skills", "close");
    close.Owner().Get<Rect>()->At({1, 1}, {-edge, -18});
    close.OnClick.Add(&ui, &Hollwick::SkillsUI::GoBack);
    // The same input also belongs to the key that opens the page, so one key serves for both ways.
    BoundKey::Bind(close, Inputs::InputKeyType::Skills, true);
    // The order of these two calls matters: both append to ui.cells, and with the town first a
    // chain has the same index there as in SkillTree::Chains.
    ui.normalSkillPanel = AddSkillTree(page, ui, 0, SkillTree::FirstOfFarm);
    ui.farmSkillPanel = AddSkillTree(page, ui, SkillTree::FirstOfFarm, SkillTree::Chains.size());
    // The title ends at edge + 190, and each tab is 170 wide, so 200 and 382 leave gaps of 10 and
    // 12.
    ui.openNormalPanelButton = AddTab(page, "Town skills", "home", edge + 200);
    ui.openFarmPanelButton = AddTab(page, "Farm skills", "sprout", edge + 382);
    AddChosen(page, ui);

    // The result of Find is used unchecked, so the view has to be built first.
    auto& key =
        ActionKeyMaker::AddAtSide(*screen.Find("hud/page"), {"Skills", "star"}, Inputs::InputKeyType::Skills, 92);
    key.Owner().Add<UI::HidesWithHud>();
    key.button->OnClick.Add(&ui, &Hollwick::SkillsUI::Open);
}

}  // namespace Velmora
