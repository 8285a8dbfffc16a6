#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class InteractiveButton;
class StationUIButton;
class TeleportPlayerBehaviour;

/// The town's bus line: a passenger buys a ticket at one stop and gets off at another. Stops, stations and menu entries
/// are in the same order.
class TeleportHolder : public Engine::Component {
public:
    std::vector<Engine::Ref<InteractiveButton>> interactiveButtons;
    std::vector<Engine::Ref<TeleportPlayerBehaviour>> TeleportPoints;
    std::vector<Engine::Ref<StationUIButton>> StationButtons;
    std::vector<int> teleportPrices;
    Engine::Ref<Engine::SceneObject> stationGroup;  // the menu
    Engine::Ref<Engine::SceneObject> portImage;     // covers the ride

    /// The menu is waiting for a choice.
    bool IsOpen() const;
    void ShowFor(const TeleportPlayerBehaviour& here);
    void ShowRide() { StartSequence(Ride()); }
    /// Back to the street from the menu or the ride.
    void ComeBackGame();

    /// Numbers the stations and prices their tickets.
    void Setup();

    void OnWake() override { Setup(); }

private:
    Engine::Sequence Ride();
};

}  // namespace Hollwick
