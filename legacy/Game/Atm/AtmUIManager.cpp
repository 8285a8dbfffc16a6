/*
 * Switches the machine's screen between a home page and the wallet, credit and instalment panels.
 * The buttons are connected on waking. Each panel goes through Open, which hides the rest and sets
 * the title, and is then filled with its own data; GotoHome undoes this. The figures come from the
 * player's profile and the Bank.
 */
#include "legacy/Game/Atm/AtmUIManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Atm/Bank.h"
#include "legacy/Game/Atm/CreditScreenDesign.h"
#include "legacy/Game/Atm/InstallmentScreenDesign.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::GAZumo;

void AtmUIManager::OnWake() {
    homeButton->OnClick.Add(this, &AtmUIManager::HomeButtonClicked);
    walletButton->OnClick.Add(this, &AtmUIManager::WalletButtonClicked);
    creditScreenOpenButton->OnClick.Add(this, &AtmUIManager::CreditScreenOpen);
    installmentPayButton->OnClick.Add(this, &AtmUIManager::InstallmentScreenOpen);
}

// Leaves the home page alone, so Open has to hide it and GotoHome has to show it.
void AtmUIManager::ClosedPanels() {
    moneyPanel->SetActive(false);
    creditPanel->Owner().SetActive(false);
    installPanel->Owner().SetActive(false);
}

void AtmUIManager::GotoHome() {
    ClosedPanels();
    cardholderName->SetText("");
    // Hides the button's parent, and with it whatever else sits there; Open brings it back.
    homeButton->Owner().Parent()->SetActive(false);
    home->SetActive(true);
}

// The entry is the key of the title in the ATMTable texts.
void AtmUIManager::Open(Engine::SceneObject& panel, const char* entry) {
    ClosedPanels();
    home->SetActive(false);
    homeButton->Owner().Parent()->SetActive(true);
    title->SetText({"ATMTable", entry});
    panel.SetActive(true);
}

void AtmUIManager::WalletButtonClicked() {
    Open(*moneyPanel, "Wallet");
    cardholderName->SetText(PlayerCharacter::Name());
    GetWallet();
}

void AtmUIManager::GetWallet() {
    constexpr float Counting = 0.5f;
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    // Overwritten, not added to, so opening the wallet twice doesn't double the sum. The money
    // itself isn't reduced.
    profile.bankMoney = Engine::ToInt(profile.money.Whole());  // all of it
    const auto show = [this](float sum) { bankofMoney->SetText(Engine::FormatDollars(sum)); };
    // Replaces the old sum at once, before the count begins.
    show(0);
    // Counts up to the sum as it was on opening. Unscaled, so it also runs while game time is
    // stopped.
    Engine::Tween::Value(
        *this, [] { return 0.0f; }, show, static_cast<float>(profile.bankMoney), Counting)
        .Unscaled();
}

void AtmUIManager::CreditScreenOpen() {
    Open(creditPanel->Owner(), "Credit");
    GAZumo::SendEvent("CreditShow");
    // The message shows only while a credit is running; on the instalment screen it is the other
    // way round.
    userCreditInfoMessage->Owner().SetActive(Bank::HasCredit());
    creditPanel->GetCreditDatas();
}

void AtmUIManager::InstallmentScreenOpen() {
    Open(installPanel->Owner(), "Instalments");
    GAZumo::SendEvent("InstallmentScreenShow");
    installFinishedMessage->Owner().SetActive(!Bank::HasCredit());
    installPanel->SetInstallmentScreen();
}

void AtmUIManager::ShowAllPaid() {
    constexpr float ToBeRead = 1;
    installFinishedMessage->Owner().SetActive(true);
    AfterReal(ToBeRead, [this] {
        // He may have left the panel in the meantime and shouldn't be pulled away from another
        // page.
        if (installPanel->Owner().ActiveSelf()) GotoHome();
    });
}

}  // namespace Hollwick
