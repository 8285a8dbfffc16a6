/*
 * Ties the roulette scene and its optional menu to sitting down at the table and leaving it.
 */
#pragma once

#include "casino-kits/roulette/Quit.h"
#include "casino-kits/roulette/SceneRoulette.h"
#include "legacy/Game/Casino/CasinoTable.h"
#include "legacy/SDK/GAZumo.h"

namespace Casino {

/// Sitting down at the roulette table.
class RuletIntreact : public CasinoTable {
public:
    Engine::Ref<SceneRoulette> sceneRoulette;
    Engine::Ref<Quit> menu;  // may be none

    // With the menu open, a step back only closes the menu; the next one leaves the table.
    void GoBack() override {
        if (menu && menu->IsShown()) menu->Toggle();
        else Close();
    }

protected:
    void OnOpened() override { Velmora::GAZumo::SendEvent("RulletPlay"); }
    void OnClosed() override {
        // Toggle would open a hidden menu, hence the check.
        if (menu && menu->IsShown()) menu->Toggle();
        sceneRoulette->Leave();
    }
};

}  // namespace Casino
