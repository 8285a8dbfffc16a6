#include "store/UI/Computer/DesktopButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/UI/Computer/ComputerDesktop.h"
#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game::Computer::UI {

using RentInvoices::RentInvoicesManager;

void DesktopButton::OnEnable() {
    for (auto* news : {&RentInvoicesManager::OnPaymentMade, &EventManager::NewMailArrived, &EventManager::mailReaded})
        WhileEnabled(*news, this, &DesktopButton::UpdateNotifity);
    UpdateNotifity();
}

void DesktopButton::Init(const ComputerDesktop& application) {
    buttonTextMesh->SetText(Engine::Wording(application.nameLocalizeTableName, application.nameLocalizeEntryName));
    iconImage->icon = application.icon;
    tile->style.fill = application.colour;
    tile->style.edge = Engine::Colour::Lerp(application.colour, Engine::Colour(0, 0, 0), 0.25f);
    iconImage->colour = application.iconColour;
    window = application.panel;
    UpdateNotifity();
}

void DesktopButton::UpdateNotifity() { notifiyImage->SetActive(window && window->HasNews()); }

}  // namespace Velmora::Game::Computer::UI
