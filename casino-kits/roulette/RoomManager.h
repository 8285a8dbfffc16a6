#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Casino {

class RuletIntreact;

/// The roulette tables of a casino. A player who sits at one of them can change to another.
class RoomManager : public Engine::Component {
public:
    std::vector<Engine::Ref<RuletIntreact>> rooms;

    /// Chips on the old table go back to the player. Tables for regular guests take nobody else.
    void GoToScene(std::size_t SceneID) const;
};

}  // namespace Casino
