#include "store/UI/Notifications/MorningNotice.h"

#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"

namespace Velmora::UI {

using Engine::Wording;
using Game::RentInvoices::RentInvoicesManager;
using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

void MorningNotice::OnEnable() {
    constexpr float NightCoverLifts = 3;
    const auto greetSoon = [this] { After(NightCoverLifts, [this] { Greet(); }); };
    WhileEnabled(WorldManager::OnNextDayStarted, greetSoon);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, greetSoon);
}

/// The first morning belongs to the tutorial.
void MorningNotice::Greet() {
    const auto* day = WorldManager::Instance.Get();
    if (!day || day->TotalDays() == 0 || day->CurrentDayStatus() != DayStatus::WaitingForDayStart) return;
    const auto name = Wording("General", "Days") + " " + std::to_string(day->TotalDays() + 1);
    MessageDisplayerUI::PushMessageByStringMessage(name + ". " + Wording("VLR_Tutorial", "open again"), false);
    if (RentInvoicesManager::Instance()->HasInvoiceOrRent())
        MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "BillsToPay"}, false);
}

}  // namespace Velmora::UI
