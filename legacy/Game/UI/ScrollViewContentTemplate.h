#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/UI/ScrollViewContentButtons.h"
#include "legacy/Game/UI/ScrollViewContentDescriptions.h"

namespace Engine {
class Image;
}

namespace Hollwick {

/// The row or card of an entry; any of its parts may be missing.
class ScrollViewContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Image> iconImage, outlineImage;
    Engine::Ref<Engine::Label> priceText, nameText;
    std::vector<ScrollViewContentButtons> buttons;
    std::vector<ScrollViewContentDescriptions> descriptions;
};

}  // namespace Hollwick
