#pragma once

#include "framework/Interaction/Interactable.h"

namespace Velmora::Game {

class CashierController;
class Placeable;

/// The player sits down at the register, or moves it.
class CashierInteract : public Trekmont::Interactable {
public:
    CashierInteract() { hasSecondButton = true; }

    void OfferSeat(bool value) { hasFirstButton = value; }
    void OfferMove(bool value);

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;

private:
    void ReadKey();

    Engine::Ref<Placeable> placeable;
    Engine::Ref<CashierController> cashier;
};

}  // namespace Velmora::Game
