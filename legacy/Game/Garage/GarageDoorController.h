#pragma once

#include "legacy/Game/Garage/GarageDoor.h"

namespace Engine {
class Collider;
}

namespace Hollwick {

class HouseDoorHelper;

/// A garage door that the player opens and shuts, by hand or by remote control. It goes up again if something is below
/// it.
class GarageDoorController : public GarageDoor {
public:
    Engine::Vec3 clearance{2.6f, 2, 0.5f};  // the space below the door that must be free
    Engine::Ref<HouseDoorHelper> house;     // the house it belongs to; none for a public garage

    /// Whether the player may enter the garage, or has left his car in it.
    bool IsHis() const;
    /// Opens a shut door and shuts an open one. Returns whether it opens.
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
