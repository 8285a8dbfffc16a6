#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "legacy/Game/Atm/Bank.h"

namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick {

class AtmUIManager;

/// The bank's loans, for a player who has none yet.
class CreditScreenDesign : public Engine::Component {
public:
    std::array<Engine::Ref<Trekmont::UISystem::CardRow>, Bank::Offers> credits;
    Engine::Ref<AtmUIManager> atmUIManager;

    void GetCreditDatas();

    void OnWake() override;

private:
    void CreditApproveClick(int creditID);
};

}  // namespace Hollwick
