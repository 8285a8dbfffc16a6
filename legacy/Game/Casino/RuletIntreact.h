#pragma once

#include "casino-kits/roulette/SceneRoulette.h"
#include "legacy/Game/Casino/CasinoTable.h"
#include "legacy/SDK/GAZumo.h"

namespace Casino {

/// Sitting down at the roulette table.
class RuletIntreact : public CasinoTable {
public:
    Engine::Ref<SceneRoulette> sceneRoulette;

protected:
    void OnOpened() override { Velmora::GAZumo::SendEvent("RulletPlay"); }
    void OnClosed() override { sceneRoulette->Leave(); }
};

}  // namespace Casino
