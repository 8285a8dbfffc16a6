#pragma once

#include <array>

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Hollwick {

class HouseInfo;

/// How dirty the house is that the player stands in, and what there is still to be found. A clean one needs no words.
class LevelManagerUIController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> dirtyValueText;
    Engine::Ref<Engine::Box> dirtyFloatImage;
    /// Stains, bugs and rubbish: how many, each beside its picture.
    std::array<Engine::Ref<Engine::Label>, 3> leftTexts;

    void OnFrame() override;

private:
    void UpdateDrirtyText(const HouseInfo& house);

    int shown = 0;  // the places
};

}  // namespace Hollwick
