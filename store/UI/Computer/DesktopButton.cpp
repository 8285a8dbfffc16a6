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
    tile->style.fill = application.colour;
    tile->style.edge = Engine::Colour::Lerp(application.colour, Engine::Colour(0, 0, 0), 0.25f);
    iconImage->colour = application.iconColour;
    IsInvoices = dynamic_cast<const BillskUI*>(application.panel.Get()) != nullptr;
    UpdateNotifity();
}

void DesktopButton::UpdateNotifity() {
    const auto* bills = RentInvoicesManager::Instance();
    notifiyImage->SetActive(IsInvoices && bills && bills->HasInvoiceOrRent());
}

}  // namespace Velmora::Game::Computer::UI
