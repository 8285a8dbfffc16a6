#pragma once

#include "store/Game/Input/KeyedInteractable.h"

namespace Velmora::Game {

class Carryable;
class Placeable;

/// Gives furniture a second button, to move or carry it. Parts that are aimed at separately have one of their own.
class FurnitureInteract : public Inputs::KeyedInteractable {
public:
    bool carryOnInteract = false;  // carries it instead of opening build mode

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
