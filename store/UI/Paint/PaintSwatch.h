#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Data::Paint {
struct PaintData;
}

namespace Velmora::UI {

/// A patch of paint, as if cut out of the wall; a frame as long as there is none.
class PaintSwatch : public Engine::Image {
public:
    float metres = 1;  // its height on the wall

    void Show(const Data::Paint::PaintData& paint);
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Velmora::UI
