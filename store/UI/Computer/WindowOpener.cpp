/*
 * Keeps the news dot up to date, on events for payments and mail and whenever the component is
 * enabled.
 */
#include "store/UI/Computer/WindowOpener.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game::Computer::UI {

using RentInvoices::RentInvoicesManager;

void WindowOpener::OnEnable() {
    for (auto* news : {&RentInvoicesManager::OnPaymentMade, &EventManager::NewMailArrived, &EventManager::mailReaded})
        WhileEnabled(*news, this, &WindowOpener::UpdateNotifity);
    // Catches up on news that came while the component was disabled.
    UpdateNotifity();
}

void WindowOpener::UpdateNotifity() {
    // An opener without a window has its dot hidden.
    if (notifiyImage) notifiyImage->SetActive(window && window->HasNews());
}

}  // namespace Velmora::Game::Computer::UI
