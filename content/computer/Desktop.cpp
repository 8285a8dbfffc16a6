/*
 * Builds the layers of a desktop and stores what has to change later in the ComputerUI. The
 * wallpaper goes to the bottom of the canvas, the icon grid and the leave button onto the page,
 * and an "open window" layer with its header over them. The icons themselves are not made here:
 * ComputerUI gets their template and the parent for them. DesktopLook supplies what varies, and
 * the caller gets back the empty area in which the application windows are built.
 */
#include "content/computer/Desktop.h"

#include "content/computer/ComputerParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/Template.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/Computer/DesktopButton.h"
#include "store/UI/Computer/Wallpaper.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Game::Computer::UI::ComputerUI;
using Game::Computer::UI::DesktopButton;

namespace {

constexpr float HeaderHeight = 68;

// One icon cell. The button carries the tile and the tile carries the mark, while the news dot and
// the name hang on the cell itself. Texts, icon and fill start empty, and DesktopButton receives
// the references through which they can be set.
const Engine::Template DesktopIcon("DesktopIcon", [](SceneObject& cell) {
    constexpr float Tile = 124;
    cell.Require<Rect>();
    auto& icon = cell.Add<DesktopButton>();
    auto& button = Ui::AddButton(cell, "open", ControlStyle::Card, "");
    button.Owner().Get<Rect>()->At({0.5f, 1}).Sized(Tile, Tile);
    button.cornerRadius = 30;
    ScreenParts::AddClickSound(button);
    icon.button = button;
    auto& tile = Ui::AddBox(button.Owner(), "tile", {.fill = {}, .radius = 28, .edge = {}, .edgeHeight = 6});
    Theme::AddShadow(tile.style, "card");
    // The tile covers the whole button, so it has to let the pointer through, and so does the
    // image on it; otherwise they would catch the press.
    tile.takesPointer = false;
    tile.Owner().Get<Rect>()->Fill();
    // Keeps the tile out of the button's own arrangement of its children, so that Fill decides its
    // size.
    tile.Owner().Add<StackItem>().ignored = true;
    icon.tile = tile;
    auto& image = Ui::AddIcon(tile.Owner(), "mark", "", 58);
    image.takesPointer = false;
    icon.iconImage = image;
    // The dot is offset 124 / 2 + 8 = 70 from the cell's middle, which is 8 past the tile's side
    // edge, and 8 above its top.
    icon.notifiyImage = ComputerParts::AddNewsDot(cell, {0.5f, 1}, {Tile / 2 + 8, 8}, 28);
    auto& name = Ui::AddLabel(cell, "name", "", 20, "textOnDark");
    name.align = Engine::Align::Centre;
    name.smallestSize = 15;
    name.Owner().Get<Rect>()->Across(0, 36);
    icon.buttonTextMesh = name;
});

void AddIcons(SceneObject& page, ComputerUI& computer, const DesktopLook& look) {
    auto& leave = ScreenParts::AddButton(page, ControlStyle::Dark, look.leave, look.leaveIcon);
    leave.Owner().Get<Rect>()->At({0, 1}, {24, -20});
    computer.leaveButton = leave;
    KeyCap::Add(leave.Owner()).keys = {Engine::KeyCode::Escape};
    auto& balance = Ui::Row(page, "balance", 12);
    balance.Get<Rect>()->At({1, 1}, {-24, -20}).Sized(0, 56);
    auto& row = *balance.Get<Stack>();
    row.left = row.right = 18;
    // The width was given as 0 above; with this the row takes it from whatever addBalance puts in.
    row.fits = true;
    balance.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceDark"),
                                        .radius = Theme::GetSize("radius.control")};
    look.addBalance(balance);

    auto& icons = Ui::AddObject(page, "icons");
    constexpr float Width = 180, Columns = 5;
    // Five cells and the four gaps between them: with the default spacing 5 * (180 + 18) - 18 =
    // 972. The last gap is taken off so that the grid stays centred. iconScale comes on top of
    // this width.
    icons.Get<Rect>()->At({0.5f, 0.5f}, {0, -10}).Sized(Columns * (Width + look.iconSpacing.x) - look.iconSpacing.x, 0);
    icons.SetLocalScale(look.iconScale);
    auto& grid = icons.Add<Engine::Grid>();
    grid.cell = {Width, look.iconHeight};
    grid.spacing = look.iconSpacing;
    grid.fits = true;
    computer.desktopButtonPrefab = DesktopIcon;
    computer.desktopButtonSpawnParent = icons;
}

void AddHeader(SceneObject& page, ComputerUI& computer, const DesktopLook& look) {
    auto& cover = Ui::AddBox(page, "window", {.fill = Theme::GetColour("surface")}).Owner();
    cover.Get<Rect>()->Fill(-80, 0, -80, 0);  // also beside a notch
    auto& header = Ui::Row(page, "header", 14);
    header.Get<Rect>()->Across(1, HeaderHeight);
    header.Get<Stack>()->left = header.Get<Stack>()->right = Theme::GetSize("space.screenEdge");
    ComputerParts::AddDarkGround(header);
    // Without a page icon, computer.pageIcon is left as it was, so code that uses it has to allow
    // for that.
    computer.topUiExitButton = ScreenParts::AddIconButton(header, "desktop", look.showsPageIcon ? "home" : "back");
    if (look.showsPageIcon) computer.pageIcon = Ui::AddIcon(header, "icon", "", 30, "accent");
    auto& title = Ui::AddLabel(header, "title", "", 28, "textOnDark");
    // The title takes the spare width and so pushes the balance to the far end of the header.
    title.Owner().Add<StackItem>().grow = 1;
    computer.pageNameText = title;
    auto& balance = Ui::Row(header, "balance", 12);
    balance.Get<Stack>()->fits = true;
    look.addBalance(balance);
}

}  // namespace

SceneObject& AddDesktop(SceneObject& canvas, SceneObject& page, ComputerUI& computer, const DesktopLook& look) {
    auto& wallpaper = Ui::AddObject(canvas, "wallpaper").Add<Game::Computer::UI::Wallpaper>();
    // The page is already on the canvas, so a wallpaper left as the last child would lie over it.
    wallpaper.Owner().SetSiblingIndex(0);
    wallpaper.Owner().Get<Rect>()->Fill();
    wallpaper.keepAspect = false;
    computer.wallPaperImage = wallpaper;
    AddIcons(page, computer, look);

    // Added after the icons so that it covers them. Cover, header and windows share this one
    // parent, which topBG refers to.
    auto& open = Ui::AddObject(page, "open window");
    open.Get<Rect>()->Fill();
    computer.topBG = open;
    AddHeader(open, computer, look);
    auto& windows = Ui::AddObject(open, "windows");
    // The inset equals the header's height, so the windows begin where the header ends. Both use
    // the same constant and have to go on doing so.
    windows.Get<Rect>()->Fill(0, HeaderHeight, 0, 0);
    return windows;
}

}  // namespace Velmora
