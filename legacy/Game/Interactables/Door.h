#pragma once

#include "framework/Building/Placeables/Door.h"

namespace Quorvex::Game::Interactables {

/// A door of one leaf, as the town has them: hung on its own object. It opens to one side, whoever comes, and turns
/// round on its way when it is used again. A locked one rattles.
class Door : public Trekmont::Door {
public:
    float smooth = 2;  // how fast it swings
    float DoorOpenAngle = 85;

    Door();
    /// Like a hand on its handle, if it isn't locked.
    void OpenDoor();

    void OnWake() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Quorvex::Game::Interactables
