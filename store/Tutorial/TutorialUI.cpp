/*
 * Drives the panel of the current step, and the messages before and after the tutorial, from the
 * events of the tutorial controller. A completed step stays on the panel with its tick until a
 * planned change brings the next one, while progress and the opening or closing of the shop
 * refresh the texts in between. shownStep names the step on the panel: UpdateTutorialUI sets it,
 * and ShowProgress leaves the task text alone while another step is current. Both messages hold
 * the focus until their button is clicked.
 */
#include "store/Tutorial/TutorialUI.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"

namespace Velmora::Game::Tutorial::UI {

using Trekmont::Focus;

namespace {

Engine::Wording Task(const TutorialData& step, int times) {
    return {"VLR_Tutorial", step.tutorialInfoText_localizationEntryName, {std::to_string(times)}};
}

}  // namespace

void TutorialUI::OnAttachment() {
    if (!audioSource) audioSource = Owner().Get<Engine::AudioSource>();
    tutorialController = GetModule<ITutorialController>();
    // A second call while enabled would subscribe every handler again and start another welcome.
    // OnDisable resets the flag, because the subscriptions hold only while this is enabled and
    // must be made anew afterwards.
    if (!tutorialController || attached) return;
    attached = true;
    WhileEnabled(TutorialController::OnTutorialLoad, this, &TutorialUI::OnGameLoad);
    WhileEnabled(TutorialController::OnTutorialCompleted, this, &TutorialUI::OnTutorialCompleted);
    WhileEnabled(TutorialController::StartNextTutorialEvent, this, &TutorialUI::StartNextQuest);
    WhileEnabled(TutorialController::QuestTriggerEvent, [this](auto) { ShowProgress(); });  // it has counted by now
    WhileEnabled(TutorialController::OnTutorialEnd, [this] { StartSequence(SayGoodbye()); });
    WhileEnabled(welcomeMessageStartButton->OnClick, this, &TutorialUI::WelcomeMessageStartButtonClick);
    WhileEnabled(tutorialEndMessageContinueButton->OnClick, this, &TutorialUI::TutorialEndMessageContinueButtonClick);
    StartSequence(OpenWelcomeMessage());
}

void TutorialUI::OnDisable() { attached = false; }

void TutorialUI::OnFrame() {
    const auto* shop = VelmoraController::Instance.Get();
    const bool isOpen = shop && shop->marketOpenStatus == MarketOpenStatus::Open;
    // The exchange stores the new state and returns the old one, so the texts are rewritten only
    // in a frame where the shop has opened or closed. TaskOf reads isShopOpen, which therefore has
    // to be stored before ShowProgress runs.
    if (std::exchange(isShopOpen, isOpen) != isOpen) ShowProgress();
}

// --- welcome and goodbye --------------------------------------------------------------------------------------

Engine::Sequence TutorialUI::OpenWelcomeMessage() {
    co_await Engine::Seconds(0.5f);
    // Read after the wait, so that progress loaded during that half second still prevents the
    // welcome.
    const bool started = tutorialController->TutorialListHolder()->tutorialStarted;
    if (started) co_return;
    focus = Focus::Take(Focus::Mode::Pause);
    welcomeMessageParent->SetActive(true);
    Engine::Log::Debug("tutorialStarted : False");
}

void TutorialUI::WelcomeMessageStartButtonClick() {
    welcomeMessageParent->SetActive(false);
    focus = {};
    // Puts the step on the panel before the tutorial starts, so any event raised by StartTutorial
    // already finds shownStep set.
    UpdateTutorialUI();
    tutorialController->StartTutorial();
}

/// A cashier may serve the last customers while the player is at the computer, or before he sees a continued game: the
/// goodbye would open behind that screen, and stop everything.
Engine::Sequence TutorialUI::SayGoodbye() {
    const auto isCovered = [] { return Focus::IsPaused() || Trekmont::UISystem::FadeScreenUI::CoversView(); };
    if (isCovered()) co_await Engine::While(isCovered);
    OpenTutorialEndMessage();
}

void TutorialUI::OpenTutorialEndMessage() {
    // A change that is still planned now has an old number and does nothing, so it can't touch the
    // panel behind the message.
    ++plan;
    auto* cashier = GetModule<ICashierPlayer>();
    // Asked for before the player gets up, so that the continue button can seat him at the same
    // register.
    leftRegister = cashier ? cashier->CashierBase() : nullptr;
    if (leftRegister) cashier->PlayerExitOnCashier();
    focus = Focus::Take(Focus::Mode::Pause);
    standstill.emplace(Engine::Standstill::Sounds::GoOn);  // customers and the clock wait while the player reads
    tutorialEndMessageParent->SetActive(true);
    questParent->SetActive(false);
}

// Gives back the focus and lets time go on before the player sits down again. Emptying
// leftRegister makes sure that he is seated only once for each goodbye.
void TutorialUI::TutorialEndMessageContinueButtonClick() {
    focus = {};
    standstill.reset();
    tutorialEndMessageParent->SetActive(false);
    questParent->SetActive(false);
    // The next customer may be waiting.
    if (auto* seat = std::exchange(leftRegister, nullptr).Get()) seat->PlayerEnterCashier();
}

// --- the current step -----------------------------------------------------------------------------------------

void TutorialUI::Plan(float seconds, void (TutorialUI::*change)()) {
    // Each plan takes a new number, and its callback runs only if that number is still the latest.
    // If plan 4 is due in 1.5 seconds and plan 5 is made 0.2 seconds later for 1 second, the panel
    // changes once, at 1.2 seconds; the callback of plan 4 then finds 5 and does nothing.
    After(seconds, [this, change, planned = ++plan] {
        if (planned == plan) (this->*change)();
    });
}

void TutorialUI::OnGameLoad(TutorialData* step, TutorialController& controller) {
    if (controller.TutorialEnd()) questParent->SetActive(false);
    else if (step) UpdateTutorialUI();
}

void TutorialUI::StartNextQuest() { Plan(1, &TutorialUI::UpdateTutorialUI); }

void TutorialUI::OnTutorialCompleted(TutorialController&, TutorialData* done) {
    // The next step may be current by now. Then this moves the counter and the marks on, but keeps
    // the text of the completed step, as shownStep still names that one.
    ShowProgress();
    // The tick stands beside the whole task, not beside what was left of it.
    if (done->tutorialName == shownStep)
        tutorialText->SetText(Task(*done, done->tutorialRequirements.requirementCount));
    if (audioSource) audioSource->Play();
    tick->SetActive(true);
    const auto* next = tutorialController->TutorialListHolder()->GetCurrentTutorial();
    // A step that has to wait for something comes up by itself, with the text from TaskOf. For
    // others the tick stays until StartNextQuest plans the change.
    if (next && next->hasRequirementsForActive) Plan(1.5f, &TutorialUI::UpdateTutorialUI);
}

void TutorialUI::HideQuest() {
    questParent->SetActive(false);
    tick->SetActive(false);
}

void TutorialUI::UpdateTutorialUI() {
    const auto* step = tutorialController->TutorialListHolder()->GetCurrentTutorial();
    if (!step) return HideQuest();
    // Must come before ShowProgress, which would otherwise take the step for one that isn't on the
    // panel and skip its text.
    shownStep = step->tutorialName;
    ShowProgress();
    tick->SetActive(false);
    questParent->SetActive(true);
}

void TutorialUI::ShowProgress() {
    const auto& steps = *tutorialController->TutorialListHolder();
    stepText->SetText(steps.StepCounter());
    // A completed step stays visible for a moment before the next one replaces it.
    if (const auto* step = steps.GetCurrentTutorial(); step && step->tutorialName == shownStep) {
        tutorialText->SetText(TaskOf(*step));
    }
    if (!stepBar) return;
    for (std::size_t i = 0; i < stepBar->ChildCount(); ++i) {
        // Steps before the index count as done: at index 2 of 8, marks 0 and 1 get the accent
        // colour and 2 to 7 the plain one. Marks from 8 on are hidden.
        const bool done = static_cast<int>(i) < steps.tutorialindex;
        auto& mark = stepBar->Child(i);
        mark.SetActive(i < steps.tutorialList.size());
        mark.Get<Engine::Box>()->style.fill = Engine::Theme::GetColour(done ? "accent" : "surfaceDarkControl");
    }
}

// The order of the cases matters: a closed shop comes before waiting, so the player is told to
// open it first. Otherwise the text names what is left: 5 wanted and 2 done gives 3.
Engine::Wording TutorialUI::TaskOf(const TutorialData& step) const {
    using enum PlayerTutorialActionType;
    const auto& task = step.tutorialRequirements;
    const bool needsCustomers =
        task.requirementType == PlayerSitToCashRegister || task.requirementType == ProductBarcodeScanned;
    if (needsCustomers && !isShopOpen) return {"VLR_Tutorial", "open again"};
    if (step.hasRequirementsForActive) return {"VLR_Tutorial", "wait"};
    return Task(step, task.requirementCount - task.completedCount);
}

}  // namespace Velmora::Game::Tutorial::UI
