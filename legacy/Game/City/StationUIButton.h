#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Label;
}  // namespace Engine

namespace Hollwick {

class TeleportPlayerBehaviour;

/// A station in the bus line's menu: the price of a ticket, or a note that the player is there.
class StationUIButton : public Engine::Component {
public:
    Engine::Ref<TeleportPlayerBehaviour> teleportButton;
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> priceText;
    Engine::Ref<Engine::Box> mark, core;  // its point on the line
    int busstopTicketPrice = 0;

    void ShowFor(const TeleportPlayerBehaviour& here);

    void OnWake() override;

private:
    bool currentStationThis = false;
};

}  // namespace Hollwick
