#pragma once

#include "store/Game/Furniture/FurnitureInteract.h"

namespace Engine {
class SolidText;
}

namespace Hollwick {

/// A scale model of a house. The player may move it like furniture.
class HouseBoxControllerr : public Velmora::Game::FurnitureInteract {
public:
    Engine::Ref<Engine::SolidText> houseNumberText;

    int HouseNo() const { return houseNo; }
    void SetHouseNo(int value);
    /// Also works while the player holds it.
    void Remove();

    void OnInteractSecondButton(Trekmont::ICharacter& character) override;

private:
    int houseNo = 0;
};

}  // namespace Hollwick
