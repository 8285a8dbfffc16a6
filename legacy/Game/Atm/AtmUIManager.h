#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "legacy/Game/Atm/Bank.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick {

/// What the bank's machine shows: a home page, and what one can do from there.
class AtmUIManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> home, moneyPanel, creditPanel, installPanel;
    Engine::Ref<Engine::Button> homeButton, walletButton, creditScreenOpenButton, installmentPayButton;
    Engine::Ref<Engine::Label> title, bankofMoney;
    std::array<Engine::Ref<Trekmont::UISystem::CardRow>, Bank::Offers> credits;
    Engine::Ref<Engine::Label> userCreditInfoMessage, installFinishedMessage;
    Engine::Ref<Trekmont::UISystem::CardRow> installment;  // the next one

    void GotoHome();
    void HomeButtonClicked() { GotoHome(); }

    void OnWake() override;
    void OnEnable() override { GotoHome(); }

private:
    void Open(const Engine::Ref<Engine::SceneObject>& panel, const char* entry);
    void WalletButtonClicked();
    void CreditScreenOpen();
    void InstallmentScreenOpen();
    void PayInstallment();
};

}  // namespace Hollwick
