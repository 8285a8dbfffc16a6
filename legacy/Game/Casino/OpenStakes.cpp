/*
 * Gives a loaded game's open stake back to the player as money, and words the outcome for one who
 * left early.
 */
#include "legacy/Game/Casino/OpenStakes.h"

#include "engine/text/NumberFormat.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

void OpenStakes::LoadMembers(const Engine::ValueList& members) {
    // A game saved between two plays holds 0 here, and nothing is booked.
    if (const int owed = members.at(0).As<int>(); owed > 0)
        Velmora::Game::PlayerDatabase::Instance()->Change(owed, Velmora::Game::MoneyPurpose::Stakes, false);
}

Engine::Wording OpenStakes::OutcomeOf(int returned) {
    if (returned <= 0) return {"Casino", "The bank wins"};
    return {"Casino", "Back", {Engine::FormatDollars(returned)}};
}

}  // namespace Casino
