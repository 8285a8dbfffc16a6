#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Velmora {

/// Fills the display on its object with one product, to check the look of a full display.
class FillEditor : public Engine::Component {
public:
    Engine::Ref<const Engine::Template> productPrefab;

    void OnStart() override;
};

}  // namespace Velmora
