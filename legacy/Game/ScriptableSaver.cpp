/*
 * Owns the player's profile and is the way for others to read it, pay from it, save it and load
 * it. Saving hands out the profile object itself, while loading copies the saved values into the
 * existing one, checks them and then tells the listeners.
 */
#include "legacy/Game/ScriptableSaver.h"

#include "engine/core/Log.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game {

ScriptableSaver::ScriptableSaver() : playerDatabase(std::make_shared<PlayerDatabase>()) {}

void ScriptableSaver::OnWake() {
    // Both references are set before CheckData, so whatever it calls can already reach the saver.
    Instance = this;
    Current = this;
    playerDatabase->CheckData();
}

void ScriptableSaver::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::OnNextDayStarted,
                 [this] { playerDatabase->book.StartNextDay(); });
}

int ScriptableSaver::Level() const { return playerDatabase->level; }
// The field works against its name: true means that the player has appeared before.
bool ScriptableSaver::HasAppeared() const { return playerDatabase->gameOpenedFirstTime; }
void ScriptableSaver::SetHasAppeared() { playerDatabase->gameOpenedFirstTime = true; }
double ScriptableSaver::Money() const { return playerDatabase->money; }
void ScriptableSaver::Earn(int money) { playerDatabase->UpdatePocketMoneyCount(money, true); }

bool ScriptableSaver::MayKeepPets() const {
    return Hollwick::SkillTree::MayUse(&Hollwick::SkillTree::SkillHolder::petSkill);
}

bool ScriptableSaver::TryPay(int price) { return playerDatabase->TryBuy(price, false); }

void ScriptableSaver::NoteTime(int hour, int minute, float dayDurationInMinutes) {
    playerDatabase->hourValue = static_cast<float>(hour);
    playerDatabase->munitesValue = static_cast<float>(minute);
    playerDatabase->durationTime = dayDurationInMinutes;
}

Engine::ValueList ScriptableSaver::SaveMembers() {
    Engine::Log::Debug("PLAYER DATABASE SAVE OLDU", this);
    return {playerDatabase};
}

void ScriptableSaver::LoadMembers(const Engine::ValueList& members) {
    // An empty list and a member that is no profile both end in the error below, before anything
    // in the current profile has changed.
    const auto loaded = members.empty() ? nullptr : members[0].AsRecord<PlayerDatabase>();
    if (!loaded) return Engine::Log::Error("The saved game holds no profile; the new one stays.", this);
    // The clock and the screens refer to this object: it takes over the saved values and keeps its listeners.
    *playerDatabase = *loaded;
    // The check comes before the event, so listeners such as SkillTree, which completes its lists
    // then, find checked values.
    playerDatabase->CheckData();
    EventManager::OnPlayerDatabaseLoad();
}

}  // namespace Velmora::Game
