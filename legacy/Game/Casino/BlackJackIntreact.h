#pragma once

#include "legacy/Game/Casino/BlackJackNew.h"
#include "legacy/Game/Casino/CasinoTable.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Utility/EventManager.h"

namespace Casino {

/// Sitting down at the blackjack table.
class BlackJackIntreact : public CasinoTable {
public:
    Engine::Ref<BlackJackNew> blackJack;

    /// Closing any other page or device leaves the table too.
    void OnEnable() override {
        WhileEnabled(Velmora::EventManager::comeBackGame, [this] { Close(); });
    }

protected:
    void OnOpened() override { Velmora::GAZumo::SendEvent("BlackJackPlay"); }
    void OnClosed() override { blackJack->BedCancel(); }
};

}  // namespace Casino
