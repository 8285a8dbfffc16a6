#pragma once

#include "store/UI/Computer/FloorPlan.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// A room on the floor plan, with its number in the list.
class FloorPlanRoom : public Engine::Component {
public:
    Engine::Ref<Engine::Box> floor, badge;
    Engine::Ref<Engine::SceneObject> seam;  // drawn around a room for sale
    Engine::Ref<Engine::Label> numberText;

    void Show(const FloorPlan::Room& room);
};

}  // namespace Velmora::Game::Computer::UI
