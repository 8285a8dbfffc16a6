/*
 * Builds the wallpapers window, a single list of picture cards. Each card carries a
 * WallpaperEmptySlot that holds its button, picture and tick, and WallpapersUI gets the list to
 * fill.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "store/UI/Computer/Wallpaper.h"
#include "store/UI/Computer/WallpaperEmptySlot.h"
#include "store/UI/Computer/WallpapersUI.h"

namespace Velmora {

using namespace Game::Computer::UI;

namespace {

const Engine::Template Choice("WallpaperChoice", [](Engine::SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& choice = cell.Add<WallpaperEmptySlot>();
    choice.button = button;
    auto& picture = Engine::Ui::AddObject(button.Owner(), "picture").Add<Wallpaper>();
    picture.Owner().Get<Engine::Rect>()->Fill(7);
    picture.Owner().Add<Engine::StackItem>().ignored = true;
    // The picture fills the card whatever its own proportions: a cell of 360 by 184 less 7 on each
    // side leaves 346 by 170.
    picture.keepAspect = false;
    picture.cornerRadius = 14;
    // Lets clicks through to the button that the picture covers.
    picture.takesPointer = false;
    choice.image = picture;
    // The tick belongs to the cell and not to the button, so it stays out of the button's stack
    // and lies over the picture.
    auto& check = Engine::Ui::AddBadge(cell, "chosen", "", "selected", "textOnDark", "check");
    check.Owner().Get<Engine::Rect>()->At({1, 1}, {-16, -16}).Sized(44, 44);
    check.style.radius = 22;
    choice.check = check.Owner();
});

}  // namespace

ComputerParts::Window& AddWallpapersWindow(Engine::SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<WallpapersUI>(windows, "wallpapers");
    auto& column = Engine::Ui::Column(window.Owner(), "column");
    column.Get<Engine::Rect>()->Fill(24, 20, 24, 0);
    window.list = WindowParts::AddList(column, "pictures", Choice, {360, 184});
    return window;
}

}  // namespace Velmora
