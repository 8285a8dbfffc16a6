#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Hollwick {

/// A letter in the list.
class MailRow : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> subjectText, dayText;
    Engine::Ref<Engine::SceneObject> unread;
};

}  // namespace Hollwick
