#pragma once

#include "engine/physics/Layers.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora::Game {

class CashierController;
class Openable;

/// A register as furniture. While it stands, customers can find it, and its queue ends at the first obstacle.
class PlaceableCashier : public Placeable {
public:
    /// What interrupts the queue. Must include the markers of the queue points.
    Engine::LayerMask checkLayerMask = Engine::RaycastLayers;

    void StartMove(bool resetLastPosition) override;
    void PlaceableCancel() override;
    void PlaceOperation() override;
    void OnGameLoad() override;
    void Resume(Trekmont::LoadStep step) override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

    void UpdateCashierID();
    void UpdateWalkablePointThenOtherObjectsPlace();

protected:
    void Setup() override;

private:
    void Join();
    void LeaveShop();
    void ResetColliders();
    void ShowMarkers();
    void SetMarkersTouchable(bool value);
    void UpdateWalkablePoints();
    Engine::SceneObject& Marker(std::size_t point) const;

    Engine::Ref<CashierController> cashierBase;
    Engine::Ref<Openable> openable;
};

}  // namespace Velmora::Game
