/*
 * Keeps the list as long as the number of instalments left; the list calls back for each row, and
 * the entry number passed on counts from the next one due.
 */
#include "legacy/Game/Atm/InstallmentScreenDesign.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/Atm/AtmUIManager.h"
#include "legacy/Game/Atm/Bank.h"
#include "legacy/Game/Atm/InstallmentLine.h"

namespace Hollwick {

void InstallmentScreenDesign::OnWake() {
    installmentList->fill = [this](Engine::SceneObject& row, int entry) {
        row.Get<InstallmentLine>()->SetupLine(*this, entry);
    };
}

void InstallmentScreenDesign::SetInstallmentScreen() {
    const bool hasCredit = Bank::HasCredit();
    // Without a loan the Bank's instalment count is not consulted.
    installmentList->SetCount(hasCredit ? static_cast<std::size_t>(Bank::InstallmentsLeft()) : 0);
}

}  // namespace Hollwick
