#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Hollwick {

class BusStop;

/// The town's bus line: who pays the ticket at one stop gets off at another.
class TeleportHolder : public Engine::Component {
public:
    struct Station {
        Engine::Ref<BusStop> stop;
        int price;
        Engine::Ref<Engine::Button> button;  // its entry in the menu
        Engine::Ref<Engine::Label> note;     // its price, or that one is there
    };
    std::vector<Station> stations;
    Engine::Ref<Engine::SceneObject> portImage;  // covers the ride

    void ShowFor(const BusStop& here);

    void OnWake() override;

private:
    void ActionTeleport(const Station& station);
    Engine::Sequence Ride(Engine::Ref<BusStop> to);

    Engine::Ref<const BusStop> here;
};

}  // namespace Hollwick
