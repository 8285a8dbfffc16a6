#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// A place's icon in a disc, on the map or with its name in the list beside it.
class MapMark : public Engine::Component {
public:
    Engine::Ref<Engine::Box> disc;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Label> name, note;  // only in the list
    Engine::Ref<Engine::Button> button;
};

}  // namespace Hollwick
