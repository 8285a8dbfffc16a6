#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Hollwick {

/// Tells the world that the player has slept, and saves what he did before.
class WakeUpNews : public Trekmont::CharacterBehaviour {
public:
    /// A new morning has come, asleep or not.
    static void Spread();

protected:
    void OnInitialized() override;

private:
    static void FinishTutorial();
};

}  // namespace Hollwick
