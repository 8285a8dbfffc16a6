#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace Hollwick {

/// A photograph in a list.
class PhotoEmptySlot : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> image;
};

}  // namespace Hollwick
