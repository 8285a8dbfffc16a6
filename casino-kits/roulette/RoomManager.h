#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Casino {

class RuletIntreact;

/// The roulette tables of a casino. Whoever sits at one of them can go over to another.
class RoomManager : public Engine::Component {
public:
    std::vector<Engine::Ref<RuletIntreact>> rooms;

    /// Chips on the old table go back to him. Tables for regular guests take nobody else.
    void GoToScene(std::size_t SceneID) const;
};

}  // namespace Casino
