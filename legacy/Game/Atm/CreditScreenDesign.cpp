/*
 * Fills the loan cards from the Bank and turns a click on a card into a loan. OnWake ties each
 * button to the index of its offer, which is the same index the Bank expects. GetCreditDatas can
 * run again to bring the cards in line with the Bank, and a granted loan leads on to the
 * instalment screen.
 */
#include "legacy/Game/Atm/CreditScreenDesign.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Atm/AtmUIManager.h"

namespace Hollwick {

using Trekmont::UISystem::CardRow;

void CreditScreenDesign::OnWake() {
    for (int i = 0; i < Bank::Offers; ++i)
        credits[static_cast<std::size_t>(i)]->button->OnClick.Add(this, [this, i] { CreditApproveClick(i); });
}

void CreditScreenDesign::GetCreditDatas() {
    for (int i = 0; i < Bank::Offers; ++i) {
        auto& row = *credits[static_cast<std::size_t>(i)];
        // While a loan is running the cards are hidden, whether unlocked or not.
        row.Owner().SetActive(!Bank::HasCredit());
        row.name->SetText(
            {"ATMTable", "CreditNumbered", {std::to_string(i + 1), Engine::FormatDollars(Bank::Amount(i))}});
        if (Bank::IsUnlocked(i)) {
            row.note->SetText({"ATMTable", "Instalments without interest", {std::to_string(Bank::Installments(i))}});
        } else {
            row.note->SetText({"ATMTable", "Bank skill", {std::to_string(i + 1)}});
        }
        // The lock is tested before the position, so a locked first offer shows as Locked and not
        // as First.
        row.Show(!Bank::IsUnlocked(i) ? CardRow::Use::Locked : i == 0 ? CardRow::Use::First : CardRow::Use::Later);
    }
}

void CreditScreenDesign::CreditApproveClick(int creditID) {
    if (Bank::GetCredit(creditID)) atmUIManager->InstallmentScreenOpen();
}

}  // namespace Hollwick
