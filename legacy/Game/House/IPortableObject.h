#pragma once

#include "legacy/Game/House/BuildType.h"

namespace Engine {
class SceneObject;
}
namespace Velmora::Game {
class Placeable;
}

namespace Hollwick {

/// What can be moved about: for whoever wants it moved, whatever it is. The Placeable of the same object does the work.
class IPortableObject {
public:
    BuildType buildType = BuildType::Ground;
    bool IsAnimal = false, IsFarmItem = false, IsHouseBoxItem = false;

    virtual ~IPortableObject() = default;

    /// From here on it follows the player's eyes.
    void ActiveDragObject();
    void ActiveGreenHologram();
    void ActiveRedHologram();
    /// It stands where it is, and looks as it did.
    virtual void ActiveDefaultHologram();
    virtual void ReleaseObject() { ActiveDefaultHologram(); }

    /// The piece that it stands on, and is moved with; none on the floor.
    const Engine::SceneObject* ConnectedTransform() const;

protected:
    virtual Velmora::Game::Placeable& Mover() const = 0;
};

}  // namespace Hollwick
