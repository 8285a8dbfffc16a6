#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Casino/TableRules.h"

namespace Engine {
class Template;
}

namespace Casino {

class ChipStack;

/// The blackjack table. A bet is paid for when the cards are dealt, and each hand is settled exactly once. A player who
/// gets up finds his cards as he left them.
class BlackJackNew : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    enum class State { Betting, Dealing, Playing, BankerPlays, Settling };

    Engine::Ref<ChipStack> stake;            // the player's bet, on the cloth
    const Engine::Template* card = nullptr;  // shows its back until it is printed
    int currentOrder = 30000;                // the table's limit
    float chipFlipWaitDuration = 0.55f;      // seconds from card to card
    // Where the first card of each side lies, and the step to the next.
    Engine::Vec3 playerCards{0}, bankerCards{0}, nextCard{0};
    Engine::Vec3 deck{0};  // where cards come from

    Engine::Event<> OnChanged;
    Engine::Event<> OnCardDealt;
    /// With what the hand brought or took.
    Engine::Event<int> OnSettled;

    BlackJackNew();

    State Now() const { return state; }
    int CurrentBed() const { return currentBed; }
    const Hand& Player() const { return player; }
    /// What the player may know of it.
    int BankerShown() const { return allOpen ? banker.total : bankerOpen; }

    void PlaceChip(int value);
    void BedCancel();
    void BedDeal();
    void CardHit();
    void CardStand();
    /// Takes the chips back, unless they are at stake.
    void Leave();

    void OnWake() override;
    void OnStart() override;
    /// Cards aren't kept in a saved game: what was at stake goes back to the player.
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    enum class Side { Player, Banker };
    Engine::Sequence StartGame();
    Engine::Sequence EndTour();
    Engine::Sequence FinishedStatus();
    void GiveCardPlayer() { Deal(Side::Player, true); }
    void GiveCardBanker(bool faceUp = true) { Deal(Side::Banker, faceUp); }
    void Deal(Side side, bool faceUp);
    /// Whether the first cards decide the hand.
    bool CheckBlackJack() const { return player.IsBest() || banker.IsBest(); }
    TableRules& Rules() { return rules ? *rules : ordinary; }
    void TurnHiddenCard();
    /// Money changes here and nowhere else after the deal.
    void Pay();
    void ClearBed();
    void Enter(State next);

    std::vector<Card> deckList;
    TableRules ordinary;
    Engine::Ref<TableRules> rules;  // other ones
    State state = State::Betting;
    int currentBed = 0;  // what the player has laid
    Hand player, banker;
    int bankerOpen = 0;
    bool allOpen = false;
    bool isPaid = true;
    Engine::Ref<Engine::SceneObject> hideCard;
    std::vector<Engine::Ref<Engine::SceneObject>> addCards;
    Engine::SequenceHandle running;
};

}  // namespace Casino
