/*
 * Shows one instalment and pays it on a click. A successful payment fades the line out and then
 * has the screen fill its list again, which can call SetupLine on this same line with a new
 * number. SetupLine therefore undoes what the fade has left behind.
 */
#include "legacy/Game/Atm/InstallmentLine.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Atm/AtmUIManager.h"
#include "legacy/Game/Atm/Bank.h"
#include "legacy/Game/Atm/InstallmentScreenDesign.h"

namespace Hollwick {

using Trekmont::UISystem::CardRow;

void InstallmentLine::OnWake() { row->button->OnClick.Add(this, &InstallmentLine::CreditApproveClick); }

void InstallmentLine::SetupLine(InstallmentScreenDesign& screen, int installmentNumber) {
    installmentScreen = screen;
    // A fade still running would go on writing alpha after the reset below.
    Engine::Tween::KillAll(*look);
    look->alpha = 1;
    look->interactable = true;
    row->name->SetText(Engine::FormatDollars(Bank::InstallmentMoney()));
    row->note->SetText({"ATMTable", "Instalment number", {std::to_string(installmentNumber + 1)}});
    row->Show(installmentNumber == 0 ? CardRow::Use::First : CardRow::Use::Later);
}

void InstallmentLine::CreditApproveClick() {
    // The first test stops a second click during the fade from paying another instalment.
    if (!look->interactable || !Bank::GetInstallment()) return;
    HideItems();
}

void InstallmentLine::HideItems() {
    constexpr float Fading = 0.5f;
    look->interactable = false;
    Engine::Tween::Value(
        *look, [] { return 1.0f; }, [this](float alpha) { look->alpha = alpha; }, 0, Fading)
        .Unscaled()
        .OnComplete([this] {
            // The list is refilled first, so that the text for a fully paid loan appears over an
            // empty list.
            installmentScreen->SetInstallmentScreen();
            if (!Bank::HasCredit()) installmentScreen->atmUIManager->ShowAllPaid();
        });
}

}  // namespace Hollwick
