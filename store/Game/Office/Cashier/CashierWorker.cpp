/*
 * Lets a hired cashier serve customers in an endless sequence: wait for an order, scan its
 * products one by one, press the button, take the money. EnteredCashier has to store the register
 * before it starts the sequence, since each step reads it. The waits between the steps leave time
 * for the animations.
 */
#include "store/Game/Office/Cashier/CashierWorker.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Tutorial/TutorialEvents.h"

namespace Velmora::Game {

using Engine::Seconds;
using Engine::Sequence;

void CashierWorker::OnWake() { animator = Owner().Get<Engine::Animator>(); }

void CashierWorker::EnteredCashier(CashierController& cashier) {
    cashierBase = cashier;
    StartSequence(Work());
}

Sequence CashierWorker::Work() {
    while (true) {
        co_await Engine::Until([this] { return HasOrder(); });
        co_await ScanItems();
        animator->SetTrigger("CashierButtonAnim");
        co_await Seconds(1);
        if (HasOrder()) TakeMoneyFromCustomer();  // the end of the day may have sent everybody home
    }
}

Sequence CashierWorker::ScanItems() {
    co_await Seconds(0.1f);
    // Asks the register again after each pause, so nothing is remembered that may have gone
    // meanwhile. Four products take 0.1 + 4 * 1.5 = 6.1 seconds.
    while (auto* product = cashierBase->NextToScan()) {
        animator->SetTrigger("Scan");
        scannerSound.PlayAtPosition(Owner().Position());
        cashierBase->Scan(*product);
        co_await Seconds(1.5f);
    }
}

bool CashierWorker::HasOrder() const {
    // A customer holds the first place even while he is walking to it, so goods are required as
    // well.
    return cashierBase->customersPointHolder.Head() && cashierBase->HasItemInCashier();
}

void CashierWorker::TakeMoneyFromCustomer() {
    soldSound.PlayAtPosition(Owner().Position());
    cashierBase->TakeMoneyFromCustomer();
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::ProductBarcodeScanned);
}

}  // namespace Velmora::Game
