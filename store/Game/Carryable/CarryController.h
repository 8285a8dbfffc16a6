#pragma once

#include "engine/physics/Layers.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "store/Game/Carryable/CarryEvents.h"

namespace Velmora::Game {

/// Lets the player carry one big thing, and handles its on-screen buttons.
class CarryController : public Trekmont::CharacterBehaviour, public ICarryController, public CarryEvents {
public:
    Engine::Ref<Engine::SceneObject> carryPoint;
    Trekmont::SoundPlayer throwSound;
    /// Nothing may be put down behind these.
    Engine::LayerMask solid = Engine::MaskOf(Engine::Layers::Ground, Engine::Layers::Wall, Engine::Layers::Furniture,
                                             Engine::Layers::Building);

    Engine::SceneObject* CarryPoint() const override { return carryPoint.Get(); }
    Carryable* CurrentCarryable() const override { return currentCarryable.Get(); }
    Inputs::PlayerActionType CurrentCarryObjectType() const override;
    bool Moving() const override { return static_cast<bool>(currentCarryable); }
    void CarryObject(Carryable& carryable) override;
    void ThrowCarryObject() override;
    void KeepThisSideOfWalls(Engine::SceneObject& carried) const override;
    void StopCarry() override;

    void StartPlaceable();
    void OpenClose();
    void SellCarryObject();

    void OnEnable() override;

private:
    /// False right after the last press, so that nobody throws what he has just picked up.
    bool CanInput() const;
    /// The carried thing, if the press counts.
    Carryable* AcceptInput(bool (Carryable::*ability)() const);
    /// Empties the hands, and calls `letGo` on the thing.
    void LetGo(void (Carryable::*letGo)());

    Engine::Ref<Carryable> currentCarryable;
    Trekmont::Focus::Hold focus;
    float buttonLastDowntime = 0;
};

}  // namespace Velmora::Game
