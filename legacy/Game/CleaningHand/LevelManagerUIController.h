#pragma once

#include <array>

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Hollwick {

class HouseInfo;

/// How dirty the house around the player is, and what is still to be found. Hidden in a clean house.
class LevelManagerUIController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> dirtyValueText;
    Engine::Ref<Engine::Box> dirtyFloatImage;
    /// The number of stains, bugs and pieces of rubbish, each beside its picture.
    std::array<Engine::Ref<Engine::Label>, 3> leftTexts;

    void OnFrame() override;

private:
    void UpdateDrirtyText(const HouseInfo& house);

    int shown = 0;  // the dirtyPlaces on display
};

}  // namespace Hollwick
