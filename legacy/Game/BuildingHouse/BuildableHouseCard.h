#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// One of the houses to choose from.
class BuildableHouseCard : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> photo;
    Engine::Ref<Engine::Label> name, price;
};

}  // namespace Hollwick
