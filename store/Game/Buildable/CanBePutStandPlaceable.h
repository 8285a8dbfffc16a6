#pragma once

#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Buildable/PlaceableConnectType.h"

namespace Velmora::Game {

class StandPlaceable;

/// Small furniture that may also stand on other furniture. It needs a Carryable on the same object.
class CanBePutStandPlaceable : public Placeable {
public:
    PlaceableConnectType connectType = PlaceableConnectType::Stand;
    Engine::Vec3 rayStartOffset{0, 0.1f, 0};

    /// Connects it to the stand below, if there is one.
    void CheckConnectedPlace();
    void UnconnectTable();
    StandPlaceable* ConnectedStand() const { return connectedStand.Get(); }

    void StartMove(bool resetLastPosition) override;
    void OnPlace() override;
    void OnEnable() override;
    void Resume(Trekmont::LoadStep step) override;

private:
    Engine::Ref<StandPlaceable> connectedStand;
};

}  // namespace Velmora::Game
