/*
 * Opens and closes the pause menu, and guards the ways out of the game against losing unsaved
 * work. Player input goes through TogglePauseMenu, which may refuse; Toggle switches without
 * asking. Pause and Unpause mirror each other: standstill, locker, panel and text focus are taken
 * in one and given back in the other. Leaving runs through Leave, which asks first if there is
 * something to lose, and a closing window joins the same path.
 */
#include "store/UI/PauseMenu/PauseMenuUI.h"

#include "AdsNetwork/AdsInitializer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/FeedbackFormEvents.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/IPauseHandler.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Utility/EventManager.h"

namespace Trekmont::UISystem {

using Engine::Time;

void PauseMenuUI::OnEnable() {
    WhileEnabled(FeedbackFormEvents::OnToggleRequested, this, &PauseMenuUI::TogglePauseMenu);
    WhileEnabled(FeedbackFormEvents::OnBackgroundSwitched, this, &PauseMenuUI::ChangeBackground);
}

void PauseMenuUI::OnAttachment() {
    m_PauseHandler = GetModule<IPauseHandler>();
    // Added by hand, so OnDetachment has to remove the same two handlers.
    KeyboardEvents::PauseButtonClickEvent.Add(this, &PauseMenuUI::TogglePauseMenu);
    Engine::Application::OnQuitRequested.Add(this, &PauseMenuUI::OnWindowClosing);
}

void PauseMenuUI::OnDetachment() {
    KeyboardEvents::PauseButtonClickEvent.Remove(this, &PauseMenuUI::TogglePauseMenu);
    Engine::Application::OnQuitRequested.Remove(this, &PauseMenuUI::OnWindowClosing);
}

bool PauseMenuUI::CanToggle() const {
    if (!m_PauseHandler || Time::UnscaledNow() <= m_PanelToggleTimer) return false;
    // These locks matter only for opening. The open menu holds a locker of its own, which must not
    // keep it from closing.
    if (!m_IsActive && (m_PauseHandler->PauseActive() || m_PauseHandler->StopPauseHandler())) return false;
    const auto* levels = LevelManager::Instance();
    // Loading blocks both directions, a fade only the opening.
    return !(levels && levels->IsLoading()) && (m_IsActive || !FadeScreenUI::fadeActive);
}

void PauseMenuUI::TogglePauseMenu() {
    if (CanToggle()) Toggle();
}

void PauseMenuUI::Toggle() {
    constexpr float Debounce = 0.3f;
    m_IsActive = !m_IsActive;
    // Unscaled time is used because the clock must run on during the pause. After a toggle at
    // 10.0, requests are ignored up to 10.3.
    m_PanelToggleTimer = Time::UnscaledNow() + Debounce;
    if (m_IsActive) Pause();
    else Unpause();
}

void PauseMenuUI::Pause() {
    standstill.emplace(Engine::Standstill::Sounds::Stop);
    // Remembered before it is cleared, so that Unpause can return to the same control.
    focused = Engine::Control::Focused();
    Engine::Control::ClearFocus();  // or a text field below the menu would get its keys
    m_PauseHandler->RegisterLocker(this, {true, true, true, true});
    // ChangeBackground may have switched this child off during an earlier pause.
    Owner().Child(0).SetActive(true);
    m_Panel->Show(true);
    m_PauseCallback();
}

void PauseMenuUI::Unpause() {
    standstill.reset();
    m_PauseHandler->UnregisterLocker(this);
    m_Panel->Show(false);
    // OnWindowClosing may have raised the menu above a cover.
    SetOrder(Order);
    m_ResumeCallback();
    if (settings) settings->Show(false);
    if (leaveQuestion) leaveQuestion->Show(false);
    if (focused) focused->Focus();
}

/// It may also be a part of another screen.
void PauseMenuUI::SetOrder(int order) {
    if (auto* canvas = Owner().Get<Engine::Canvas>()) canvas->order = order;
}

void PauseMenuUI::ChangeBackground() {
    auto& background = Owner().Child(0);
    background.SetActive(!background.ActiveSelf());
}

void PauseMenuUI::Save() {
    if (auto* levels = LevelManager::Instance()) levels->SaveGame();
    TogglePauseMenu();
}

void PauseMenuUI::Leave(Way way) {
    // Kept in a member, since the answer to the question may come much later.
    leaving = way;
    const auto* levels = LevelManager::Instance();
    if (!leaveQuestion || !levels || !levels->HasUnsavedWork()) return LeaveUnsaved();
    leaveText->SetText({"Menu", levels->MaySaveUnasked() ? "Save first text" : "Save over text"});
    leaveQuestion->Show(true);
}

// Leaving isHandled false lets the window close. A first request with unsaved work opens the menu
// and asks; a repeated one counts as an answer, which saves if that is allowed unasked, and
// otherwise leaves without saving.
void PauseMenuUI::OnWindowClosing(Engine::Application::QuitRequest& request) {
    const auto* levels = LevelManager::Instance();
    if (!request.canAsk || !m_PauseHandler || !leaveQuestion || !levels) return;
    const bool isCovered =
        FadeScreenUI::CoversView() || FadeScreenUI::fadeActive || Velmora::AdsInitializer::CoversView();
    // The game ends without a question, unless that would cost the player a new game.
    if (isCovered && levels->MaySaveUnasked()) return;
    const auto& studio = Velmora::Game::ProductPaint::PaintScene::Instance;
    const bool isAskedToSave = leaveQuestion->IsVisible();
    const bool isAsked = isAskedToSave || (studio && studio->IsAskingBeforeClosing());
    // An open painting asks first, but only if no question is showing yet.
    request.isHandled = !isAsked && studio && studio->AskBeforeClosing();
    if (request.isHandled || !levels->HasUnsavedWork()) return;
    request.isHandled = true;
    constexpr int OverTheCover = 1010;
    if (isCovered) SetOrder(OverTheCover);
    // Toggle, because CanToggle would refuse while another screen holds the pause or a fade runs.
    if (!m_IsActive) Toggle();  // above whatever is open
    Leave(&PauseMenuUI::QuitToDesktop);
    // If only the painting had asked and saving needs consent, neither branch runs and the
    // question just opened stays.
    if (isAsked && levels->MaySaveUnasked()) SaveAndLeave();
    else if (isAskedToSave) LeaveUnsaved();
}

void PauseMenuUI::SaveAndLeave() {
    // Saving has to start before the sequence, which would otherwise find no save running and take
    // the unsaved work for a failure.
    if (auto* levels = LevelManager::Instance()) levels->SaveGame();
    StartSequence(LeaveWhenSaved());
}

/// If saving fails, the player is told why, and the game goes on.
Engine::Sequence PauseMenuUI::LeaveWhenSaved() {
    const auto* levels = LevelManager::Instance();
    co_await Engine::While([levels] { return levels->IsSaving(); });
    // Work that is still unsaved once saving has ended means that it failed, so the menu closes
    // instead of leaving.
    if (levels->HasUnsavedWork()) TogglePauseMenu();
    else LeaveUnsaved();
}

void PauseMenuUI::QuitToMenu() {
    standstill.reset();
    SetOrder(Order);  // below the cover that closes now
    m_Panel->Show(false);
    if (auto* levels = LevelManager::Instance()) levels->QuitToMenu();
}

void PauseMenuUI::QuitToDesktop() {
    if (auto* levels = LevelManager::Instance()) levels->Quit();
}

void PauseMenuUI::StuckTeleportButtonClick() {
    Velmora::EventManager::StuckTeleportEvent();
    if (m_IsActive) Toggle();  // not TogglePauseMenu, which ignores quick clicks
}

}  // namespace Trekmont::UISystem
