#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Image;
class Label;
}  // namespace Engine
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Hollwick {

/// What a driver sees over the road: his speed and his fuel, and the key to get out.
class CarHudUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> speed;
    Engine::Ref<Engine::Image> fuelIcon;
    Engine::Ref<Engine::Box> fuel;
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> leave, fill;

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    void Show();
};

}  // namespace Hollwick
