/*
 * Works in two separate ways. Each frame compares the bubble with the waiting state and switches
 * it on a change, while a day's start or a loaded game leads to one delayed look at the bills.
 */
#include "store/UI/Notifications/MorningNotice.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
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
    const auto tellSoon = [this] { After(NightCoverLifts, [] { TellBills(); }); };
    WhileEnabled(WorldManager::OnNextDayStarted, tellSoon);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, tellSoon);
    // Starting hidden makes OnFrame see a change if the shop is already waiting, and so fill in
    // the text.
    closedText->Owner().Parent()->SetActive(false);
}

void MorningNotice::OnFrame() {
    auto& bubble = *closedText->Owner().Parent();
    const bool isWaiting = IsWaiting();
    // Only a change gets past this line, so the text is set once for each wait.
    if (bubble.ActiveSelf() == isWaiting) return;
    bubble.SetActive(isWaiting);
    if (!isWaiting) return;
    // TotalDays() of 1 is announced as day 2.
    const auto day = Wording("General", "Days") + " " + std::to_string(WorldManager::Instance->TotalDays() + 1);
    closedText->SetText(day + ". " + Wording("VLR_Tutorial", "open again"));
}

/// The tutorial explains the first morning.
bool MorningNotice::IsWaiting() {
    const auto* day = WorldManager::Instance.Get();
    return day && day->TotalDays() > 0 && day->CurrentDayStatus() == DayStatus::WaitingForDayStart;
}

void MorningNotice::TellBills() {
    // Checked after the delay, since the wait may have ended in those three seconds.
    if (IsWaiting() && RentInvoicesManager::Instance()->HasInvoiceOrRent())
        MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "BillsToPay"}, false);
}

}  // namespace Velmora::UI
