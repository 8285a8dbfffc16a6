#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Data::Paint {
struct PaintData;
}

namespace Velmora::UI {

/// A sample of a paint, as if cut out of the wall; an empty frame if there is none.
class PaintSwatch : public Engine::Image {
public:
    float metres = 1;  // height of the piece of wall that it shows

    void Show(const Data::Paint::PaintData& paint);
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Velmora::UI
