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
    /// A kind of chip. Positions are relative to the table.
    struct ChipShow {
        int chipValue;
        const Engine::Template* chipPrefab;
        Engine::Vec3 currentChipPostion;  // where the bet lies
        Engine::Vec3 chipSafe;            // where the bank keeps its own
    };
    std::vector<ChipShow> kinds;  // from the cheapest, which is worth 1, to the dearest
    Engine::Vec3 playerBedPosition{0};
    float formationValueUP = 0.0125f;  // height of one chip
    float chipFlip = 0.45f;            // seconds in the air
    float jumpFloat = 0.12f;           // how high

    Engine::Event<> OnChipMoved;

    /// From the player's side, in as few chips as possible.
    void Receive(int sum);
    /// Returns them to the player at once.
    void Clear();
    /// The bank matches the player's chips one by one, and lays the rest of the sum in as few as possible.
    Engine::Sequence PlayerAddBankerBed(int sum);
    /// All chips go to the player, or into their safes.
    Engine::Sequence FinishedStatus(bool playerWin);

private:
    /// Adds one to its pile.
    void FlipChip(std::size_t chipIndex, Engine::Vec3 startPos);
    void ClosedSafe(std::size_t chipIndex, bool playerWin);

    std::vector<std::vector<Engine::Ref<Engine::SceneObject>>> chips;  // on the cloth, by kind
};

}  // namespace Casino
