/*
 * Puts a register's two actions on separate buttons, each offered or withheld by its own flag, so
 * that sitting down can be refused while moving stays possible.
 */
#pragma once

#include "store/Game/Input/KeyedInteractable.h"

namespace Velmora::Game {

class CashierController;
class Placeable;

/// Lets the player sit down at the register, or move it.
class CashierInteract : public Inputs::KeyedInteractable {
public:
    CashierInteract() { hasSecondButton = true; }

    // Changes the flag only; OfferMove also ends an active interaction when it withdraws its
    // offer.
    void OfferSeat(bool value) { hasFirstButton = value; }
    void OfferMove(bool value);

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Placeable> placeable;
    Engine::Ref<CashierController> cashier;
};

}  // namespace Velmora::Game
