#pragma once

#include <vector>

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
    void OnFrame() override;

private:
    float DirtAroundPlayer() const;

    std::vector<Engine::Ref<HouseDirty>> near;  // neighbours are near at the same time
    float shown = 0;
};

}  // namespace Hollwick
