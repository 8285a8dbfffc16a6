#include "store/UI/Computer/DesktopButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/UI/Computer/BillskUI.h"
#include "store/UI/Computer/ComputerDesktop.h"

namespace Velmora::Game::Computer::UI {

using RentInvoices::RentInvoicesManager;

void DesktopButton::OnEnable() {
    WhileEnabled(RentInvoicesManager::OnPaymentMade, this, &DesktopButton::UpdateNotifity);
    UpdateNotifity();
}

void DesktopButton::Init(const ComputerDesktop& application) {
    buttonTextMesh->SetText(Engine::Wording(application.nameLocalizeTableName, application.nameLocalizeEntryName));
    iconImage->icon = application.icon;
    button->Owner().Get<Engine::Box>()->style.fill = application.colour;
    IsInvoices = dynamic_cast<const BillskUI*>(application.panel.Get()) != nullptr;
    UpdateNotifity();
}

void DesktopButton::UpdateNotifity() {
    const auto* bills = RentInvoicesManager::Instance();
    notifiyImage->SetActive(IsInvoices && bills && bills->HasInvoiceOrRent());
}

}  // namespace Velmora::Game::Computer::UI
