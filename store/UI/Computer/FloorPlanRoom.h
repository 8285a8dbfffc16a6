#pragma once

#include "store/UI/Computer/FloorPlan.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// A room on the floor plan, and the number that the list has for it.
class FloorPlanRoom : public Engine::Component {
public:
    Engine::Ref<Engine::Box> floor, badge;
    Engine::Ref<Engine::SceneObject> seam;  // of a room that is for sale
    Engine::Ref<Engine::Label> numberText;

    void Show(const FloorPlan::Room& room);
};

}  // namespace Velmora::Game::Computer::UI
