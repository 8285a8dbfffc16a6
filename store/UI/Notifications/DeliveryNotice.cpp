#include "store/UI/Notifications/DeliveryNotice.h"

#include "store/Game/Cargo/TruckManager.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Velmora::UI {

void DeliveryNotice::OnEnable() {
    WhileEnabled(Game::Cargo::TruckManager::OnDelivered, [] {
        NotificationUI::Instance->AddNewNotification({"VelmoraGeneralTable", "Delivered"}, "truck");
    });
}

}  // namespace Velmora::UI
