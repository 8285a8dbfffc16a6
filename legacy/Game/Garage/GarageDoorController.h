#pragma once

#include "legacy/Game/Garage/GarageDoor.h"

namespace Engine {
class Collider;
}

namespace Hollwick {

class HouseDoorHelper;

/// A garage door that the player opens and shuts, by hand or from afar. It goes up again when something is below it.
class GarageDoorController : public GarageDoor {
public:
    Engine::Vec3 clearance{2.6f, 2, 0.5f};  // below it
    Engine::Ref<HouseDoorHelper> house;     // that it belongs to; none for a garage that is everybody's

    /// Whether the player may go in there, or has left his car in it.
    bool IsHis() const;
    /// The other way round. Gives whether it opens.
    bool ClickedRomoteControllButton();

    bool InteractionEnabled() const override { return GarageDoor::InteractionEnabled() && IsHis(); }
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;
    void OnFrame() override;

protected:
    void OnTurned() override;

private:
    /// None while the way is free.
    const Engine::Collider* WhatIsBelow() const;
};

}  // namespace Hollwick
