/*
 * Declares the list page for bills, which leaves the choice of bills and the way of paying to
 * derived classes, while filling the rows and refreshing are shared.
 */
#pragma once

#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}

namespace Velmora::Game::Computer::UI {

/// The open bills of one kind, the next one due first.
class BillsList : public ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::SceneObject> noBillsText;

    void UpdateUI();

    void OpenUI() override;
    bool HasNews() const override { return !Bills().empty(); }
    void OnWake() override;

protected:
    using Manager = RentInvoices::RentInvoicesManager;
    virtual const Manager::Payments& Bills() const = 0;
    // True if the bill was paid, which makes the list refresh; after false the rows stay as they
    // are.
    virtual bool TryPay(const RentInvoices::PaymentsData& bill) = 0;

private:
    void Fill(Engine::SceneObject& row, int entry);
    void OnPayButtonClick(const RentInvoices::PaymentsData& bill);
};

}  // namespace Velmora::Game::Computer::UI
