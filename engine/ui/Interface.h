#pragma once

namespace Engine {

struct View;

/// Draws all canvases. The renderer calls it; everything here needs a current OpenGL context.
class Interface {
public:
    static void Start();
    static void Stop();
    /// Boards that stand in the world, into the picture that the world is drawn to.
    static void DrawWorld(const View& view, int pixelHeight);
    /// The boards that nothing in the world hides, over the finished picture of it.
    static void DrawInFront(const View& view, int pixelHeight);
    /// What lies on the screen, last.
    static void DrawScreen(int pixelWidth, int pixelHeight);
    /// Draw calls of the last frame.
    static int DrawCalls();
};

}  // namespace Engine
