#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/TrashBoxController/TrashEvents.h"

namespace Velmora::Game {

class ICarryController;

/// A bin. It takes the top product from the player's hands, or a storage box with its contents from his arms; with
/// empty hands he can move it, like other furniture.
class TrashBoxController : public FurnitureInteract, public TrashEvents {
public:
    Engine::Ref<Engine::SceneObject> TrashPoint;  // where they fall in; a child of the bin
    Engine::Ref<Engine::SceneObject> capPivot;    // the lid's hinge
    Trekmont::SoundPlayer lidSound;

    TrashBoxController() { interactType = Trekmont::InteractionType::Trash; }

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnHoverEnd(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnEnable() override;
    void OnStart() override;

private:
    void OnHandsFilled();
    void OnHandsEmptied() { hasSecondButton = true; }
    void ThrowAwayBox(ICarryController& arms);

    Engine::SequenceHandle lid;
    bool isProductsHandler = false;  // the player holds products
    bool isStorageBox = false;       // the player carries a storage box
};

}  // namespace Velmora::Game
