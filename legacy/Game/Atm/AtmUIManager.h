#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Hollwick {

class CreditScreenDesign;
class InstallmentScreenDesign;

/// What the bank's machine shows: a home page, and what can be done from there.
class AtmUIManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> home, moneyPanel;
    Engine::Ref<CreditScreenDesign> creditPanel;
    Engine::Ref<InstallmentScreenDesign> installPanel;
    Engine::Ref<Engine::Button> homeButton, walletButton, creditScreenOpenButton, installmentPayButton;
    Engine::Ref<Engine::Label> title, cardholderName, bankofMoney;
    Engine::Ref<Engine::Label> userCreditInfoMessage, installFinishedMessage;

    void GotoHome();
    void HomeButtonClicked() { GotoHome(); }
    void InstallmentScreenOpen();
    /// Shows for a moment that nothing is left to pay.
    void ShowAllPaid();

    void OnWake() override;
    void OnEnable() override { GotoHome(); }

private:
    void ClosedPanels();
    void Open(Engine::SceneObject& panel, const char* entry);
    void WalletButtonClicked();
    void GetWallet();
    void CreditScreenOpen();
};

}  // namespace Hollwick
