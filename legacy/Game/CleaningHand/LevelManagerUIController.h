#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Hollwick {

/// How dirty the house is that the player stands in. A clean one needs no words.
class LevelManagerUIController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> dirtyValueText;
    Engine::Ref<Engine::Box> dirtyFloatImage;

    void OnFrame() override;

private:
    /// 0..1.
    void UpdateDrirtyText(float dirt);

    float shown = 0;
};

}  // namespace Hollwick
