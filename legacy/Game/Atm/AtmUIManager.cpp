#include "legacy/Game/Atm/AtmUIManager.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Trekmont::UISystem::CardRow;
using Velmora::GAZumo;

void AtmUIManager::OnWake() {
    homeButton->OnClick.Add(this, &AtmUIManager::HomeButtonClicked);
    walletButton->OnClick.Add(this, &AtmUIManager::WalletButtonClicked);
    creditScreenOpenButton->OnClick.Add(this, &AtmUIManager::CreditScreenOpen);
    installmentPayButton->OnClick.Add(this, &AtmUIManager::InstallmentScreenOpen);
    installment->button->OnClick.Add(this, &AtmUIManager::PayInstallment);
    for (int i = 0; i < Bank::Offers; ++i) {
        credits[static_cast<std::size_t>(i)]->button->OnClick.Add(this, [this, i] {
            if (Bank::GetCredit(i)) InstallmentScreenOpen();
        });
    }
}

void AtmUIManager::GotoHome() {
    for (const auto& panel : {moneyPanel, creditPanel, installPanel}) panel->SetActive(false);
    homeButton->Owner().Parent()->SetActive(false);
    home->SetActive(true);
}

void AtmUIManager::Open(const Engine::Ref<Engine::SceneObject>& panel, const char* entry) {
    GotoHome();
    home->SetActive(false);
    homeButton->Owner().Parent()->SetActive(true);
    title->SetText({"ATMTable", entry});
    panel->SetActive(true);
}

void AtmUIManager::WalletButtonClicked() {
    constexpr float Counting = 0.5f;
    Open(moneyPanel, "Wallet");
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    profile.bankMoney = Engine::ToInt(profile.money);  // the bank keeps all that he has
    const auto show = [this](float sum) { bankofMoney->SetText("$" + Engine::FormatNumber(sum, "0")); };
    show(0);
    Engine::Tween::Value(
        *this, [] { return 0.0f; }, show, static_cast<float>(profile.bankMoney), Counting)
        .Unscaled();
}

void AtmUIManager::CreditScreenOpen() {
    Open(creditPanel, "Credit");
    GAZumo::SendEvent("CreditShow");
    userCreditInfoMessage->Owner().SetActive(Bank::HasCredit());
    for (int i = 0; i < Bank::Offers; ++i) {
        auto& row = *credits[static_cast<std::size_t>(i)];
        row.Owner().SetActive(!Bank::HasCredit());
        row.name->SetText(std::to_string(Bank::Amount(i)));
        if (Bank::IsUnlocked(i)) {
            row.note->SetText({"ATMTable", "Instalments without interest", {std::to_string(Bank::Installments(i))}});
        } else {
            row.note->SetText({"ATMTable", "Bank skill", {std::to_string(i + 1)}});
        }
        row.Show(!Bank::IsUnlocked(i) ? CardRow::Use::Locked : i == 0 ? CardRow::Use::First : CardRow::Use::Later);
    }
}

void AtmUIManager::InstallmentScreenOpen() {
    Open(installPanel, "Instalments");
    GAZumo::SendEvent("InstallmentScreenShow");
    installFinishedMessage->Owner().SetActive(!Bank::HasCredit());
    installment->Owner().SetActive(Bank::HasCredit());
    installment->name->SetText(Engine::FormatNumber(Bank::InstallmentMoney(), "#,##0"));
    installment->note->SetText({"ATMTable", "Still to pay", {std::to_string(Bank::InstallmentsLeft())}});
    installment->Show(CardRow::Use::First);
}

void AtmUIManager::PayInstallment() {
    if (Bank::GetInstallment()) InstallmentScreenOpen();
}

}  // namespace Hollwick
