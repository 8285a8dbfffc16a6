#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// A shop on the leaderboard.
class LeaderboardUiEmptyslot : public Engine::Component {
public:
    Engine::Ref<Engine::Label> rankText, nameText, priceText;
    Engine::Ref<Engine::SceneObject> isPlayerIcon;
    Engine::Ref<Engine::Box> medal;  // gold, silver and bronze for the first three
};

}  // namespace Velmora::Game::Computer::UI
