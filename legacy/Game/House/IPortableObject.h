#pragma once

#include "legacy/Game/House/BuildType.h"

namespace Engine {
class SceneObject;
}
namespace Velmora::Game {
class Placeable;
}

namespace Hollwick {

/// Something that can be moved, whatever it is. The Placeable on the same object does the work.
class IPortableObject {
public:
    BuildType buildType = BuildType::Ground;
    bool IsAnimal = false, IsFarmItem = false, IsHouseBoxItem = false;

    virtual ~IPortableObject() = default;

    /// From now on it follows the player's eyes.
    void ActiveDragObject();
    void ActiveGreenHologram();
    void ActiveRedHologram();
    /// It stays where it is, and looks normal again.
    virtual void ActiveDefaultHologram();
    virtual void ReleaseObject() { ActiveDefaultHologram(); }

    /// The piece that it stands on and moves with; none if it is on the floor.
    const Engine::SceneObject* ConnectedTransform() const;

protected:
    virtual Velmora::Game::Placeable& Mover() const = 0;
};

}  // namespace Hollwick
