#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Game::Computer::UI {

/// A picture for the desktop: a texture, or an icon repeated all over it like a pattern on cloth.
class Wallpaper : public Engine::Image {
public:
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Velmora::Game::Computer::UI
