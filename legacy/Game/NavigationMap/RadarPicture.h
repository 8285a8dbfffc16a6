#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"

namespace Hollwick {

/// A round section of a larger picture.
class RadarPicture : public Engine::Graphic {
public:
    std::shared_ptr<const Engine::Texture> texture;
    Engine::Area part;  // shown part, as shares of the picture from its top left

    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Hollwick
