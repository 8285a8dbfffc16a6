#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Animator;
class NavAgent;
}  // namespace Engine

namespace Velmora {

namespace Game {
class PlaceableInteractInfo;
}

/// Strolls from display to display, looks, reaches for things, leaves, and comes back from the street. Buys nothing:
/// it fills the shop until there are customers.
class StandInShopper : public Engine::Component {
public:
    /// Where it is when the scene begins: in front of a display, on the street, or where its object stands.
    enum class Begins { AtDisplay, Outside, Here };
    Begins begins = Begins::AtDisplay;

    void OnStart() override;
    void OnFrame() override;
    /// Nobody else picks a place that somebody is at or on the way to.
    bool IsBoundFor(Engine::Vec3 place) const;

private:
    void TakeFirstPlace();
    Engine::Vec3 SomewhereOutside() const;
    Engine::Sequence Live();
    Engine::Sequence Visit();
    Engine::Sequence WalkTo(Engine::Vec3 place);
    Engine::Sequence Look();
    /// A free place in front of something to look at; false when there is none now.
    bool ChooseStand();
    bool IsOnTheWay();
    /// Furniture was put down right here.
    bool IsCrowdedOut() const;
    void Gesture();

    Engine::Ref<Engine::NavAgent> agent;
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Game::PlaceableInteractInfo> seen;
    Engine::Vec3 stand{0};
    Engine::Vec3 lastPlace{0};
    float waited = 0;  // without getting any further
    float lookUntil = 0;
    float clipPace = 1;
};

}  // namespace Velmora
