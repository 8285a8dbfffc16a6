#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Casino {

/// The chips of a blackjack table: the player's bet, in a pile for each kind, and the bank's safes behind them. Chips
/// move one by one; what they are worth is the game's business.
class SafeBlackJack : public Engine::Component {
public:
    /// A kind of chip. Places are the table's own.
    struct ChipShow {
        int chipValue;
        const Engine::Template* chipPrefab;
        Engine::Vec3 currentChipPostion;  // where the bet lies
        Engine::Vec3 chipSafe;            // where the bank takes its own from
    };
    std::vector<ChipShow> kinds;  // from the cheapest, which is worth 1, to the dearest
    Engine::Vec3 playerBedPosition{0};
    float formationValueUP = 0.0125f;  // from one chip to the next
    float chipFlip = 0.45f;            // seconds in the air
    float jumpFloat = 0.12f;           // how high

    Engine::Event<> OnChipMoved;

    /// From the player's side, as few chips as can be.
    void Receive(int sum);
    /// Back to him at once.
    void Clear();
    /// The bank lays chip for chip beside his, and what is left of the sum in as few as can be.
    Engine::Sequence PlayerAddBankerBed(int sum);
    /// All chips go to the player, or into their safes.
    Engine::Sequence FinishedStatus(bool playerWin);

private:
    /// One more on its pile.
    void FlipChip(std::size_t chipIndex, Engine::Vec3 startPos);
    void ClosedSafe(std::size_t chipIndex, bool playerWin);

    std::vector<std::vector<Engine::Ref<Engine::SceneObject>>> chips;  // on the cloth, by kind
};

}  // namespace Casino
