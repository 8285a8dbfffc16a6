#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class StorageController;

/// Takes the furniture that the player brings. If his hands are free, it shows its contents.
class StorageInteract : public Trekmont::Interactable {
public:
    Engine::Ref<StorageController> storageController;
    Trekmont::SoundPlayer dropItemClip, openBackpackClip;

    StorageInteract();
    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    void OpenStorageText() { SetInteractionText({"General1", "OpenToStorage"}); }
    void SendItemStorageText() { SetInteractionText({"General1", "PutToStorage"}); }
};

}  // namespace Hollwick
