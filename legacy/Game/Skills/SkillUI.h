#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Graphic;
class Image;
}  // namespace Engine

namespace Hollwick {

/// A skill in the tree: white if the player has it, light if it can be learnt next, otherwise dim.
class SkillUI : public Engine::Component {
public:
    enum class State { Unlocked, Next, Later };

    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Box> face;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::SceneObject> lockImage, unlockedImage;  // badges
    Engine::Ref<Engine::Graphic> thread;                        // the line that it hangs on

    void Show(State state);
    /// Lasts until the next Show.
    void MakeSelected();
};

}  // namespace Hollwick
