#pragma once

#include "casino-kits/roulette/BalanceManager.h"
#include "casino-kits/roulette/BetPool.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/Casino/OpenStakes.h"

namespace Casino {

class CameraController;
class LimitBetPlate;
class ResultManager;
class Wheel;

/// The roulette table: what lies on the cloth, what a spin costs, and what it pays. Chips on the cloth are paid for
/// when the wheel is spun; until then they can be taken back.
class SceneRoulette : public Engine::Component, public OpenStakes {
public:
    static constexpr float Collected = 2;  // seconds from a result until bets are taken again

    Engine::Ref<Wheel> wheel;
    Engine::Ref<ResultManager> cloth;
    Engine::Ref<CameraController> camCtrl;
    Engine::Ref<LimitBetPlate> limits;  // for "Bet again"

    /// Anything that the screen shows has changed.
    Engine::Event<> OnChanged;
    Engine::Event<> OnChipLaid;
    Engine::Event<int, int> OnResult;  // the number, and what it paid
    Engine::Event<> OnLeft;            // nobody sits there any more

    int TotalBet() const;
    int Balance() const { return account.Balance(); }
    /// What the last spin cost.
    int LastStakes() const { return lastStakes; }
    bool BetsEnabled() const { return !GameStarted && !MenuOn; }
    bool CanUndo() const { return BetsEnabled() && !pool.IsEmpty(); }
    bool CanRebet() const { return BetsEnabled() && pool.CanRebet(); }

    void ApplyBet(BetSpace& space, int chip);
    void OnButtonUndo();
    void OnButtonClear();
    void OnButtonRebet();
    /// A player who can't pay gets the chips back instead.
    void OnButtonRoll();
    /// Takes the chips back, or settles the spin that is under way and tells how it ended.
    void Leave();

    // For a menu that lies over the cloth.
    void BlockBets();
    void ReleaseBets();

    void OnWake() override;

protected:
    int Owed() const override;

private:
    void Lay(BetSpace& space, int value);
    void SpinRoulette();
    void ChangeUI();
    void Settle(int number);
    /// For a player who has left the table already.
    void TellResult() const;
    Engine::Sequence Collect();
    void EnableBets();

    BetPool pool;
    BalanceManager account;
    int lastStakes = 0, lastNumber = 0, lastWin = 0;
    Engine::SequenceHandle collecting;
    bool GameStarted = false, MenuOn = false;
};

}  // namespace Casino
