#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class OpenMesh;
class PlayerCar;
class SaveMesh;

/// A small cast of one of the player's cars, with every dent. It stays until he has another one made.
class CarFigure : public Trekmont::Interactable {
public:
    Engine::Ref<SaveMesh> caster;
    Engine::Ref<OpenMesh> shown;

    /// There must be a car to be cast.
    bool InteractionEnabled() const override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnEnable() override;
    void OnStart() override;

private:
    void ShowLast();
    const PlayerCar* NearestCar() const;
};

}  // namespace Hollwick
