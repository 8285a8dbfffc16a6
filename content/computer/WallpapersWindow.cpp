#include "content/computer/ComputerWindows.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "store/UI/Computer/WallpapersUI.h"

namespace Velmora {

namespace {

const Engine::Template Wallpaper("Wallpaper",
                                 [](Engine::SceneObject& cell) { WindowParts::BuildPicture(cell); });

}  // namespace

ComputerParts::Window& AddWallpapersWindow(Engine::SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::Computer::UI::WallpapersUI>(windows, "wallpapers");
    auto& column = Engine::Ui::Column(window.Owner(), "column");
    column.Get<Engine::Rect>()->Fill(24, 20, 24, 0);
    window.list = WindowParts::AddList(column, "pictures", Wallpaper, {360, 184});
    return window;
}

}  // namespace Velmora
