#pragma once

#include "framework/Building/Placeables/Door.h"

namespace Quorvex::Game::Interactables {

/// One of the town's doors, with a single leaf hung on its own object. It always opens to the same side, and turns back
/// halfway if it is used again. A locked one rattles.
class Door : public Trekmont::Door {
public:
    float smooth = 2;  // how fast it swings
    float DoorOpenAngle = 85;

    Door();
    /// As if somebody used the handle; does nothing if it is locked.
    void OpenDoor();

    void OnWake() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Quorvex::Game::Interactables
