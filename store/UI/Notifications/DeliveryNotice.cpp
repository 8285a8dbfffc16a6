/*
 * Turns two truck events into corner notices for as long as the component is enabled.
 */
#include "store/UI/Notifications/DeliveryNotice.h"

#include "store/Game/Cargo/TruckManager.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Velmora::UI {

void DeliveryNotice::OnEnable() {
    // The returned handler keeps the bare pointer, so entry has to be a string literal.
    const auto tell = [](const char* entry) {
        return [entry] { NotificationUI::Instance->AddNewNotification({"VelmoraGeneralTable", entry}, "truck"); };
    };
    WhileEnabled(Game::Cargo::TruckManager::OnDelivered, tell("Delivered"));
    WhileEnabled(Game::Cargo::TruckManager::OnPavementFull, tell("PavementFull"));
}

}  // namespace Velmora::UI
