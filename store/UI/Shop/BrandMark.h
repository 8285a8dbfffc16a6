#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Game::PC {

/// A brand's icon in white, on its colour.
class BrandMark : public Engine::Image {
public:
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Velmora::Game::PC
