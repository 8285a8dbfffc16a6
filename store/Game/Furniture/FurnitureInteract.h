#pragma once

#include "store/Game/Input/KeyedInteractable.h"

namespace Velmora::Game {

class Carryable;
class Placeable;

/// Furniture offers its second button: to be moved, or carried. A part of it that is aimed at by itself has its own.
class FurnitureInteract : public Inputs::KeyedInteractable {
public:
    bool carryOnInteract = false;  // else build mode

    void Carry(Trekmont::ICharacter& character);
    void ActiveBuildMove();

    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnStart() override;

protected:
    Engine::Ref<Carryable> carryable;
    Engine::Ref<Placeable> placeable;
};

}  // namespace Velmora::Game
