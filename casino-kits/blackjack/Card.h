#pragma once

#include <memory>

#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"

namespace Casino::Kit {

/// A card on the screen, face down until it is turned.
class Card : public Engine::Graphic {
public:
    std::shared_ptr<const Engine::Texture> image;  // has both sides
    Engine::Area face, back;                       // shares of it

    void Flip();

    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;

private:
    bool fliped = false;
};

}  // namespace Casino::Kit
