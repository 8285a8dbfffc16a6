#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Velmora::UI {

class PaintSwatch;

/// A paint to choose.
class PaintUI_Template : public Engine::Component {
public:
    Engine::Ref<Engine::Label> paintNameText, paintPriceText;
    Engine::Ref<PaintSwatch> paintIconImage;
    Engine::Ref<Engine::Button> button;
};

}  // namespace Velmora::UI
