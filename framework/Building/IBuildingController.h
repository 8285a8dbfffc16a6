#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class Template;
}

namespace Trekmont {

namespace BuildingSystem {
class Placeable;
enum class BuildableType : int;
}  // namespace BuildingSystem

/// Lets a character put pieces into the world: a copy follows the view until it is placed.
class IBuildingController : public virtual ICharacterModule {
public:
    Engine::Event<> onBuildingStart;
    Engine::Event<> onBuildingEnd;
    /// Raised with the new copy; with none when building stopped.
    Engine::Event<BuildingSystem::Placeable*> onObjectChanged;
    Engine::Event<> onObjectPlaced;

    /// The copy that follows the view; may be none.
    virtual BuildingSystem::Placeable* CurrentPlaceable() const = 0;
    virtual BuildingSystem::BuildableType BuildingMode() const = 0;
    /// Whether it could stand where it is now.
    virtual bool CanPlace() const = 0;
    /// False while it is joined to another piece, which decides how it stands.
    virtual bool CanRotate() const = 0;
    virtual void StartBuilding(const Engine::Template* placeable) = 0;
    virtual void EndBuilding() = 0;
    virtual void SetPlaceable(const Engine::Template* placeable) = 0;
    virtual void SelectNextPlaceable(bool next) = 0;
    virtual void RotateObject(float rotationDelta) = 0;
    virtual void PlaceObject() = 0;
};

}  // namespace Trekmont
