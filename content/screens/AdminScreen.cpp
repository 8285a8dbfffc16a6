/*
 * Builds a command console and a frame counter on a canvas of their own, provided that
 * LevelManager::isAdmin is set. The console component receives the scroll content, the line
 * template, the input field and the panel, and the send button calls its CheckCommand. The counter
 * is independent of it and sits in a small bubble at the top.
 */
#include "content/screens/AdminScreen.h"

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FPSCounterUI.h"
#include "store/Developer/AdminConsoleManager.h"
#include "store/Developer/DebugConsoleHelper.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

// The template for one console line: 28 high, with a label named "text" that fills it.
const Engine::Template Line("AdminConsoleLine", [](SceneObject& object) {
    object.Require<Rect>().Sized(0, 28);
    Ui::AddLabel(object, "text", "", 17, "textOnDark", false).Owner().Get<Rect>()->Fill();
});

void AddConsole(SceneObject& canvas) {
    // Added to the canvas and not to the panel, so the component stays active while the panel is
    // switched off.
    auto& console = canvas.Add<AdminConsoleManager>();
    auto& panel = Ui::AddPanel(canvas, "admin console").Owner();
    panel.Get<Rect>()->At({0.5f, 0.5f}).Sized(640, 360);
    auto& column = Ui::Column(panel, "column", 12);
    column.Get<Rect>()->Fill(24);
    auto& log = Ui::AddObject(column, "log");
    // The log takes the height that the 52-high command line leaves in the column.
    log.Add<Engine::StackItem>().grow = 1;
    console.content = Ui::AddScrollArea(log, "lines").content;
    console.contentPrefab = Line;
    auto& row = Ui::Row(column, "command line", 12);
    row.Get<Rect>()->Sized(0, 52);
    console.inputField = Ui::AddInputField(row, "command", "/AddMoney 250");
    console.inputField->Owner().Require<Engine::StackItem>().grow = 1;
    auto& send = Ui::AddButton(row, "send command", Engine::ControlStyle::Dark, "", "forward");
    send.OnClick.Add(&console, &AdminConsoleManager::CheckCommand);
    console.consolePanel = panel;
    // Switched off last, once the console holds its references. The panel stays hidden until
    // something activates it.
    panel.SetActive(false);
}

void AddFrameCounter(SceneObject& canvas) {
    auto& overlay = Ui::AddObject(canvas, "debug overlay");
    overlay.Get<Rect>()->Fill();
    overlay.Add<DebugConsoleHelper>();
    auto& bubble = AddBubble(overlay, "frames", "hud");
    // Below the stamina bar, and beside the key that closes a wheel.
    bubble.Get<Rect>()->At({0.5f, 0}, {-130, 2}).Sized(0, 24);
    auto& text = Ui::AddLabel(bubble, "text", "", 16).Owner();
    // The gradient runs from the danger colour at 0 through the accent at 0.5 to the positive
    // colour at 1.
    text.Add<Trekmont::UISystem::FPSCounterUI>().m_ColorGradient = {{{0, Theme::GetColour("dangerOnDark")},
                                                                     {0.5f, Theme::GetColour("accent")},
                                                                     {1, Theme::GetColour("positiveOnDark")}}};
}

}  // namespace

void AddAdminScreen(SceneObject& screen) {
    // Tested once, while the screen is being built. A later change of isAdmin neither adds nor
    // removes these parts.
    if (!Trekmont::LevelManager::isAdmin) return;
    auto& canvas = ScreenParts::AddCanvas(screen, "admin", 60);
    AddConsole(canvas);
    AddFrameCounter(canvas);
}

}  // namespace Velmora
