#pragma once

#include <memory>

#include "engine/ui/Graphic.h"

namespace Engine {

struct Gradient;

/// A rounded box whose colour runs along it.
class GradientBox : public Graphic {
public:
    enum class Runs { Right, Up };
    float cornerRadius = 0;
    void Set(const Gradient& colours, Runs direction);
    void Paint(Painter& painter, const Area& area) const override;

private:
    std::shared_ptr<const Texture> strip;
};

}  // namespace Engine
