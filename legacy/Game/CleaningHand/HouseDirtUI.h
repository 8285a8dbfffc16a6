#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Hollwick {

class HouseDirty;

/// How dirty the house is that the player stands in. A clean one needs no words.
class HouseDirtUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> percentText;
    Engine::Ref<Engine::Box> fillImage;

    void OnEnable() override;

private:
    void Show();

    Engine::Ref<HouseDirty> house;
};

}  // namespace Hollwick
