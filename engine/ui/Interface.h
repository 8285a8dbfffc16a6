#pragma once

#include "engine/core/Math.h"

namespace Engine {

/// Draws all canvases. The renderer calls it; everything here needs a current OpenGL context.
class Interface {
public:
    static void Start();
    static void Stop();
    /// Boards that stand in the world, into the picture that the world is drawn to.
    static void DrawWorld(const Mat4& viewToClip, const Mat4& worldToView);
    /// What lies on the screen, last.
    static void DrawScreen(int pixelWidth, int pixelHeight);
    /// Draw calls of the last frame.
    static int DrawCalls();
};

}  // namespace Engine
