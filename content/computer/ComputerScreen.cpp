/*
 * Puts the computer's screen together as one canvas and registers its applications with the
 * ComputerUI that sits on it. AddDesktop has to run first, because it returns the parent for
 * nearly all the windows. The windows then pass through one helper that files their tab entries,
 * while the leaderboard goes to a button of its own outside tabsData.
 */
#include "content/computer/ComputerScreen.h"

#include "content/computer/ComputerParts.h"
#include "content/computer/ComputerWindows.h"
#include "content/computer/Desktop.h"
#include "content/screens/ScreenParts.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/MessagePlace.h"
#include "settings/SoundPlayerUI.h"
#include "store/UI/Computer/ComputerUI.h"

namespace Velmora {

using Engine::Colour;
using Engine::SceneObject;
using Engine::Theme;

SceneObject& AddComputerScreen(SceneObject& parent) {
    auto& canvas = ScreenParts::AddCanvas(parent, "computer screen", 18);
    canvas.SetActive(false);
    canvas.Add<Trekmont::UISystem::MessagePlace>();
    auto& computer = canvas.Add<Game::Computer::UI::ComputerUI>();
    auto& page = ScreenParts::AddPage(canvas);
    auto& windows = AddDesktop(canvas, page, computer, {"Back to the store", "leave", ComputerParts::AddBalance});

    // The window argument is built before this body runs, so its object is there to take the
    // canvas group and the sound. Entries land in tabsData in the order of the calls, on which
    // back() and front() below depend.
    const auto add = [&](const char* entry, const char* icon, const char* colour, ComputerParts::Window& window) {
        computer.tabsData.push_back({"Computer", entry, icon, Colour::FromHex(colour), window});
        window.uiDotWeen = window.Owner().Add<Engine::CanvasGroup>();
        window.Owner().Add<Tunewell::SoundPlayerUI>().onEnableSound = {"popup"};
    };
    add("Shop", "cart", "#FDBA3B", AddShopWindow(windows));
    add("Prices", "tag", "#16946A", AddPricesWindow(windows));
    add("Bills", "bill", "#B5432E", AddBillsWindow(windows));
    add("Staff", "staff", "#3F5FE0", AddStaffWindow(windows));
    add("Store manager", "store", "#7C4480", AddStoreManagerWindow(windows));
    // Takes the page itself, so this window lies beside the "open window" object and not inside
    // its area below the header.
    add("Music", "music", "#2F6C88", AddMusicWindow(page));
    // back() is the Music entry here; another add in between would mark that one small instead.
    computer.tabsData.back().isSmall = true;
    add("Uniforms", "hanger", "#8A5B12", AddUniformsWindow(windows));
    add("Wallpapers", "picture", "#4D5BA0", AddWallpapersWindow(windows));
    computer.leaderboardButton = {"General2",
                                  "LEADERBOARD",
                                  "trophy",
                                  Theme::GetColour("surfaceDark"),
                                  AddLeaderboardWindow(windows),
                                  Theme::GetColour("accent")};
    computer.tabsData.front().iconColour = Theme::GetColour("text");
    return canvas;
}

}  // namespace Velmora
