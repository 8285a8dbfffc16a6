#pragma once

#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Buildable/PlaceableConnectType.h"

namespace Velmora::Game {

class CanBePutStandPlaceable;
class FurnitureInteract;

/// Furniture that takes along what stands on it.
class StandPlaceable : public Placeable {
public:
    PlaceableConnectType connectType = PlaceableConnectType::Stand;
    /// Where people stand to reach a display on it.
    std::vector<Engine::Ref<Engine::SceneObject>> ItemTakePoints;

    /// Connects any object, despite the name.
    void ConnectPrinter(CanBePutStandPlaceable& object);
    void Unconnect(CanBePutStandPlaceable& object);
    const std::vector<Engine::Ref<CanBePutStandPlaceable>>& ConnectedPlaceables() const { return connectedPlaceables; }

    void StartMove(bool resetLastPosition) override;
    void PlaceOperation() override;
    void OnGameLoad() override;

protected:
    void Setup() override;

private:
    void LockWhileUsed();

    Engine::Ref<FurnitureInteract> interact;
    std::vector<Engine::Ref<CanBePutStandPlaceable>> connectedPlaceables;
};

}  // namespace Velmora::Game
