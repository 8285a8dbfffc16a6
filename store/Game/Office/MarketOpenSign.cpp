/*
 * Turns the shop's door sign between open and closed. Changes go through Show, which keeps the
 * sign's own flag, the shop controller's status, the two LEDs and the prompt in step. The sign
 * changes when the player turns it, when a saved game is loaded and when a new day starts. Opening
 * it also starts a day that is still waiting and reports the step to the tutorial.
 */
#include "store/Game/Office/MarketOpenSign.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/UI/Caption.h"

namespace Velmora::Game {

namespace {
constexpr float TimeToRead = 3;  // seconds for the player to read the new step, which is already done
}

using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

void MarketOpenSign::OnWake() { audioSource = Owner().Get<Engine::AudioSource>(); }

void MarketOpenSign::OnEnable() {
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &MarketOpenSign::FollowDay);
    WhileEnabled(WorldManager::OnNextDayStarted, this, &MarketOpenSign::Close);
    // A player who opened the shop before the tutorial asked for it needn't do it again.
    WhileEnabled(Tutorial::TutorialEvents::StartNextTutorialEvent, [this](auto&&...) {
        // The flag is read when the wait is over, so a sign closed meanwhile reports nothing.
        After(TimeToRead, [this] {
            if (open) TellTutorial();
        });
    });
}

void MarketOpenSign::TellTutorial() {
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::StoreOpened);
}

void MarketOpenSign::FollowDay() {
    const auto* day = WorldManager::Instance.Get();
    const auto* shop = VelmoraController::Instance.Get();
    if (!day) return;
    const bool hasBegun = day->CurrentDayStatus() != DayStatus::WaitingForDayStart;
    // Without a shop controller the day alone decides. Show writes the result back, so a saved
    // Open becomes Close while the day is still waiting to start.
    Show(hasBegun && (!shop || shop->marketOpenStatus == MarketOpenStatus::Open));
}

void MarketOpenSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (audioSource) audioSource->Play();
    auto& day = *WorldManager::Instance;
    if (open) {
        Close();
        if (day.CurrentDayStatus() == DayStatus::DayStarted) {
            MessageDisplayerUI::PushMessageByStringMessage(HowLong(), false);
        }
        return;
    }
    // The day starts before Open(), because OnNextDayStarted closes the sign: raised after Open(),
    // it would undo the player's turn.
    if (day.CurrentDayStatus() == DayStatus::WaitingForDayStart) day.StarDay();
    Open();
    // Takes back the notice pushed on closing; both get their wording from HowLong().
    MessageDisplayerUI::Dismiss(HowLong());
    TellTutorial();
}

/// No more customers come in, but the report has to wait for the evening.
Engine::Wording MarketOpenSign::HowLong() {
    const int dayEndHour = WorldManager::Instance->M_Time().dayEndHour;
    return {"VelmoraGeneralTable", "ClosedEarly", {UI::Caption::TimeOfDay(dayEndHour, 0)}};
}

void MarketOpenSign::Show(bool value) {
    open = value;
    if (auto* shop = VelmoraController::Instance.Get()) {
        shop->marketOpenStatus = value ? MarketOpenStatus::Open : MarketOpenStatus::Close;
    }
    openLed->SetActive(value);
    closeLed->SetActive(!value);
    // The prompt names what the next turn leads to, so an open sign offers "Closed".
    SetInteractionText({"VelmoraGeneralTable", value ? "Closed" : "Open"});
    DisableActiveInteractable();
}

}  // namespace Velmora::Game
