#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
class SceneObject;
}  // namespace Engine

namespace Trekmont::UISystem {

/// A row of a list with a button of its own.
class CardRow : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> tile;  // for a picture or a number
    Engine::Ref<Engine::Label> name;
    Engine::Ref<Engine::Label> note;  // of a locked row: what unlocks it
    Engine::Ref<Engine::SceneObject> lock;
    Engine::Ref<Engine::SceneObject> end;  // for a price or a badge, before the button
    Engine::Ref<Engine::Button> button;

    /// Only the first row that can be used has a marigold button, so that the eye finds it.
    enum class Use { First, Later, Locked };
    void Show(Use use);
};

}  // namespace Trekmont::UISystem
