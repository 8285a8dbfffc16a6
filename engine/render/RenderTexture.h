#pragma once

#include <memory>

namespace Engine {

class Target;

/// A picture on the graphics chip for cameras to draw into. It keeps its memory from one picture to the next.
class RenderTexture {
public:
    RenderTexture(int width, int height) : width(width), height(height) {}

    const int width, height;

private:
    friend class Renderer;
    std::shared_ptr<Target> target;  // none before the first camera; the renderer empties it when it stops
    bool isCutOut = false;
};

}  // namespace Engine
