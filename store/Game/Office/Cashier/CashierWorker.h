#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Animator;
}

namespace Velmora::Game {

class CashierController;

/// A hired cashier's figure, which serves one customer after the other while it is active.
class CashierWorker : public Engine::Component {
public:
    Trekmont::SoundPlayer soldSound, scannerSound;

    void EnteredCashier(CashierController& cashier);
    void OnWake() override;

private:
    Engine::Sequence Work();
    Engine::Sequence ScanItems();
    void TakeMoneyFromCustomer();
    bool HasOrder() const;

    Engine::Ref<CashierController> cashierBase;
    Engine::Ref<Engine::Animator> animator;
};

}  // namespace Velmora::Game
