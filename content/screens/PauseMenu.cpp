/*
 * Builds the pause menu: a dimmed ground with a column of choices, the settings screen, a question
 * about saving and the address notice. PauseMenuUI on the canvas holds the logic, and the buttons
 * mostly call its methods. Its pause and resume callbacks hide and restore the HUD and switch the
 * menu's key navigation on and off. The two ways out of the game go through Leave, while the
 * answers to the question lead back to PauseMenuUI as well.
 */
#include "content/screens/PauseMenu.h"

#include <memory>

#include "content/screens/AddressNotice.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/SettingsScreen.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/MenuNavigation.h"
#include "engine/ui/Ui.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/ButtonTextChangerOnHover.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SlidesIn.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "store/UI/PauseMenu/PauseMenuUI.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::MainMenuUI;
using Trekmont::UISystem::PanelUI;
using Trekmont::UISystem::PauseMenuUI;

namespace {

Engine::Button& AddChoice(SceneObject& column, const char* entry, const char* icon,
                          ControlStyle style = ControlStyle::Dark) {
    auto& button = ScreenParts::AddButton(column, style, entry, icon);
    button.Owner().Get<Engine::Stack>()->along = Engine::Stack::Place::Start;
    // Only the dark buttons change the colour of their words under the pointer; the others return
    // before that component is added.
    if (style != ControlStyle::Dark) return button;
    auto& words = button.Owner().Add<Trekmont::UISystem::ButtonTextChangerOnHover>();
    words.buttonText = Ui::LabelOf(button);
    words.color = Theme::GetColour("accent");
    return button;
}

}  // namespace

void AddPauseMenu(SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "pause menu", PauseMenuUI::Order);
    auto& menu = canvas.Add<PauseMenuUI>();
    auto& keys = canvas.Add<Engine::MenuNavigation>();
    keys.rests = true;  // or the player would walk with them
    auto& ground = Ui::AddBox(canvas, "background", {.fill = Theme::GetColour("scrim")}).Owner();
    ground.Get<Rect>()->Fill();
    auto& group = ground.Add<Engine::CanvasGroup>();
    // The ground stays active but unseen, and it lets the pointer through to the game until the
    // panel shows it.
    group.alpha = 0;
    group.blocksPointer = false;
    auto& panel = ground.Add<PanelUI>();
    panel.m_ShowAudio = {"popup"};
    panel.m_HideAudio = {"button_back"};
    menu.m_Panel = panel;
    // What lies over the view makes way for the menu.
    const auto hud = std::make_shared<Trekmont::Focus::Hold>();
    // Both callbacks share one Hold through the shared pointer, which keeps it alive after this
    // function has returned. Pausing fills it, and the HUD and the top bar stay hidden as long as
    // it is held.
    menu.m_PauseCallback.Add(&menu, [hud, &keys] {
        *hud = Trekmont::Focus::Hide({.hud = true, .topBar = true});
        keys.rests = false;
    });
    // Assigning an empty Hold gives up the one taken on pausing, which brings the hidden parts
    // back. Both callbacks must change keys.rests too, or the arrow keys would stay with the wrong
    // side.
    menu.m_ResumeCallback.Add(&menu, [hud, &keys] {
        *hud = {};
        keys.rests = true;
    });

    const auto side = ScreenParts::AddSide(ScreenParts::AddPage(ground));
    side.frame.Add<Trekmont::UISystem::SlidesIn>().panel = panel;
    auto& column = side.column;
    ScreenParts::AddText(column, "Paused", Theme::GetSize("type.size.display"));
    auto& resume = AddChoice(column, "Resume", "play", ControlStyle::Primary);
    resume.Owner().Get<Rect>()->Sized(0, 72);
    Ui::LabelOf(resume).fontSize = 24;
    // Escape presses this button, so the key and the click leave the menu by the same path.
    resume.key = Engine::KeyCode::Escape;
    resume.OnClick.Add(&menu, &PauseMenuUI::TogglePauseMenu);
    AddChoice(column, "Save", "save").OnClick.Add(&menu, &PauseMenuUI::Save);
    // Added to the canvas after the ground, so the settings lie over the menu and don't fade with
    // its group.
    auto& settings = AddSettingsScreen(canvas);
    menu.settings = settings;
    AddChoice(column, "Settings", "gear").OnClick.Add(&settings, [&settings] { settings.Show(true); });
    AddChoice(column, "I'm stuck", "buoy").OnClick.Add(&menu, &PauseMenuUI::StuckTeleportButtonClick);
    // No object is bound here: SendReport is borrowed from the main menu, and this screen has no
    // MainMenuUI of its own.
    AddChoice(column, "Send feedback", "bubble").OnClick.Add(nullptr, &MainMenuUI::SendReport);
    // An empty object that takes the spare height and so pushes the two ways out to the bottom of
    // the column.
    Ui::AddObject(column, "room").Add<Engine::StackItem>().grow = 1;
    // Leave receives the way out as a member pointer, so both buttons share one path and differ
    // only in what happens at its end.
    AddChoice(column, "Main menu", "home").OnClick.Add(&menu, [&menu] { menu.Leave(&PauseMenuUI::QuitToMenu); });
    AddChoice(column, "Quit game", "power").OnClick.Add(&menu, [&menu] { menu.Leave(&PauseMenuUI::QuitToDesktop); });
    const auto question = ScreenParts::AddQuestion(canvas, "leave question",
                                                   {"Save first?", "Save first text", "Don't save", "Save and leave"});
    // Mind the meaning of the answers: "no" still leaves, only without saving. Neither button
    // means staying in the game.
    question.no.OnClick.Add(&menu, &PauseMenuUI::LeaveUnsaved);
    question.yes.OnClick.Add(&menu, &PauseMenuUI::SaveAndLeave);
    menu.leaveQuestion = question.panel;
    menu.leaveText = question.text;
    AddAddressNotice(canvas);
}

}  // namespace Velmora
