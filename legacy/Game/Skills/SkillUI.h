#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Graphic;
class Image;
}  // namespace Engine

namespace Hollwick {

/// One skill on the tree: white when it is the player's, light when it can be learnt next, dim before that.
class SkillUI : public Engine::Component {
public:
    enum class State { Unlocked, Next, Later };

    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Box> face;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::SceneObject> lockImage, unlockedImage;  // badges
    Engine::Ref<Engine::Graphic> thread;                        // on which it hangs

    void Show(State state);
    /// Until it is shown anew.
    void MakeSelected();
};

}  // namespace Hollwick
