#pragma once

#include <span>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/Casino/OpenStakes.h"

namespace Casino {

class MachineArm;

/// Three reels with eight stops each. Every second pair of stops shows the same garment.
class SlotMachineController : public Engine::Component, public OpenStakes {
public:
    static constexpr int Stops = 8, Garments = 4;

    int pricesMachine = 50;
    Engine::Ref<MachineArm> machineArm;
    std::vector<Engine::Ref<Engine::SceneObject>> spinList;  // the reels

    Engine::Event<> OnSpin;
    /// What the play won, or its price as a loss.
    Engine::Event<int> OnResult;

    /// What a play pays by where its reels stopped.
    static int Score(std::span<const int> stops);
    bool IsMoving() const { return isMoving; }
    void Pull();
    /// Winnings are paid and announced at once.
    void Leave();

    void OnWake() override;

protected:
    int Owed() const override { return isPaid ? 0 : Score(spinResultValueList); }

private:
    void StartSpin();
    void Pay();
    void SetMachine();
    /// Gets ready for the next play. The reels stay as they are until then.
    void ClearMachine() { isMoving = false; }

    std::vector<int> spinResultValueList;
    int stopped = 0;
    bool isMoving = false;
    bool isPaid = true;
};

}  // namespace Casino
