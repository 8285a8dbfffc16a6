#pragma once

#include "engine/ui/Graphic.h"

namespace Trekmont::UISystem {

/// The seam of a price tag: stitches all around, over its corners too.
class StitchedEdge : public Engine::Graphic {
public:
    float topRadius = 50;
    float bottomRadius = 14;
    float width = 3;

    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Trekmont::UISystem
