#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/TrashBoxController/TrashEvents.h"

namespace Velmora::Game {

class ICarryController;

/// A bin. It takes the top product out of the player's hands, or the storage box from his arms with all that is in it;
/// with empty hands he moves it, like other furniture.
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
    bool isProductsHandler = false;  // products in the hands
    bool isStorageBox = false;       // or a storage box in the arms
};

}  // namespace Velmora::Game
