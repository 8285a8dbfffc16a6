#pragma once

#include "legacy/Game/Garage/GarageDoor.h"

namespace Hollwick {

/// A garage door that the player opens and shuts, by hand or from afar. It goes up again when somebody stands below it.
class GarageDoorController : public GarageDoor {
public:
    Engine::Vec3 clearance{2.6f, 2, 0.5f};  // below it

    /// The other way round. Gives whether it opens.
    bool ClickedRomoteControllButton();

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;
    void OnFrame() override;

protected:
    void OnTurned() override;

private:
    bool IsSomebodyBelow() const;
};

}  // namespace Hollwick
