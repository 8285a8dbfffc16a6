/*
 * Connects the site manager's dialogue with the building site. Before a talk the state of the site
 * is copied into dialogue variables, and the dialogue's events come back as WorkerHired or
 * GotoExit. Leaving has two ways: after a talk, GotoExit marks him as disabled and StopTalk sends
 * him home, while LeaveWithoutFarewell does both at once.
 */
#include "legacy/Game/BuildingHouse/ConstructionManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/GoAndVanish.h"
#include "legacy/SDK/GAZumo.h"
#include "legacy/Utility/GameUtility.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void ConstructionManager::SetDialogueVariables() {
    CityTalkable::SetDialogueVariables();
    const auto& site = *houseBuildController;
    const int price = GameSettings::Instance->houseBuildWorkerHirePrice;
    auto& variables = Dialogue().variables;
    variables.Set("WorkerLimitIsReached", site.WorkerCount() >= HouseBuildController::MostWorkers);
    variables.Set("WorkerHirePrice", price);
    variables.Set("PlayerMoney", PlayerDatabase::Instance()->money);
    variables.Set("WorkerHirePriceText", Velmora::GameUtility::ConvertToDialoguePriceText(static_cast<float>(price)));
    // True for any status other than Building, so it stays true after the house has been handed
    // over.
    variables.Set("HouseBuildCompleted", site.HouseStatus() != BuildHouseStatus::Building);
    SayTimeLeft();
}

/// In days and hours, or hours and minutes; zeros are left out.
void ConstructionManager::SayTimeLeft() {
    const auto& site = *houseBuildController;
    const int houseBuildHour = site.HouseBuildHour(), minutes = site.HouseBuildMinuts();
    // 53 hours become 2 days and 5 hours.
    const int days = houseBuildHour / 24, hours = houseBuildHour % 24;
    const auto time = [](const char* unit, int count) {
        return Engine::Wording("Houses", unit, {std::to_string(count)});
    };
    const auto inDays = time("Days", days), inHours = time("Hours", hours),
               inMinutes = time("Minutes", std::max(minutes, 1));
    auto& variables = Dialogue().variables;
    variables.Set("BuildDays", inDays);
    variables.Set("BuildHours", inHours);
    variables.Set("BuildMinutes", inMinutes);
    // The largest unit that isn't zero, for sentences with room for just one.
    variables.Set("BuildTime", days ? inDays : hours ? inHours : inMinutes);
    // Two units are named only if they are neighbours. 53 hours give days and hours, 5 hours 20
    // minutes give hours and minutes. 48 hours and 30 minutes have no odd hours, so he speaks of 2
    // days alone.
    const bool hasBoth = hours && (days || minutes);
    const char* timeLeft = !hasBoth ? "Site time" : days ? "Site start" : "Site soon";
    variables.Set("SiteTimeLeft", Engine::Wording(timeLeft));
}

void ConstructionManager::SetupDialogueEvents() {
    Offer("HouseBuildWorkerHired", this, &ConstructionManager::WorkerHired);
    Offer("HouseBuildCompleted", this, &ConstructionManager::GotoExit);
}

void ConstructionManager::GotoExit() {
    // From here on TalksAgain is false, and StopTalk takes the end of this talk for the farewell.
    disabled = true;
    houseBuildController->HandOver();
    indicator->SetActive(false);
}

void ConstructionManager::StopTalk() {
    constexpr float LastLook = 0.5f;
    // Must be read before the base class ends the talk. Requiring a running talk keeps a later
    // StopTalk from sending him off again.
    const bool isFarewell = IsTalking() && disabled;
    CityTalkable::StopTalk();
    if (!isFarewell) return;
    After(LastLook, [this] { WalkHome(); });
}

// For a house that is sold, advertised or let before the talk about the keys: the same handover,
// but with no StopTalk to wait for.
void ConstructionManager::LeaveWithoutFarewell() {
    GotoExit();
    DisableInteract();
    WalkHome();
}

void ConstructionManager::WalkHome() {
    Engine::Tween::KillAll(Owner());  // stops him from turning back
    StartSequence(GoAndVanish(Owner(), houseBuildController->workerGoToExitPoint));
}

void ConstructionManager::WorkerHired() {
    auto& site = *houseBuildController;
    const int price = GameSettings::Instance->houseBuildWorkerHirePrice;
    // Checked again here, because the dialogue variables were set earlier and the site may have
    // changed during the talk.
    const bool mayHire =
        site.HouseStatus() == BuildHouseStatus::Building && site.WorkerCount() < HouseBuildController::MostWorkers;
    // TryBuy stands last, so no money is taken for a worker who can't be hired.
    if (!mayHire || !PlayerDatabase::Instance()->TryBuy(price, true)) return;
    site.SpawnNewWorker();
    Velmora::GAZumo::SendEvent("ConstructionManagerWorkerRented");
}

}  // namespace Hollwick
