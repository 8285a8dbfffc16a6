#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// A car in the showroom's list.
class CarStoreItem : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> carIcon;
    Engine::Ref<Engine::Label> name, year, priceText;
};

}  // namespace Hollwick
