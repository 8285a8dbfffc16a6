#pragma once

#include "legacy/Game/Casino/BlackJackNew.h"
#include "legacy/Game/Casino/CasinoTable.h"
#include "legacy/SDK/GAZumo.h"

namespace Casino {

/// Sitting down at the blackjack table.
class BlackJackIntreact : public CasinoTable {
public:
    Engine::Ref<BlackJackNew> blackJack;

protected:
    void OnOpened() override { Velmora::GAZumo::SendEvent("BlackJackPlay"); }
    void OnClosed() override { blackJack->Leave(); }
};

}  // namespace Casino
