#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Hollwick {

/// Announces each new day to the town, and then saves the game.
class WakeUpNotifier : public Trekmont::CharacterBehaviour {
public:
    /// Announces a new morning, whether he slept or not.
    static void AnnounceMorning();

protected:
    void OnInitialized() override;

private:
    static void FinishTutorial();
};

}  // namespace Hollwick
