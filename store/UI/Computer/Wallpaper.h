#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Game::Computer::UI {

/// A picture for the desktop. An icon is printed all over it, as on cloth.
class Wallpaper : public Engine::Image {
public:
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
};

}  // namespace Velmora::Game::Computer::UI
