#pragma once

#include <memory>

namespace Engine {

class Camera;
class RenderTexture;
struct Lighting;
class Texture;

/// What players can lower on a weak phone.
struct RenderQuality {
    int shadows = 2;  // 0 none, 1 hard, 2 soft
    int shadowMapSize = 2048;
    float shadowDistance = 25;
    int shadowCascades = 1;
    bool occlusion = true;  // contact shadows from the depth picture
    int samples = 4;        // of anti-aliasing; 1 is none
    float resolutionScale = 1;
    int textureLimit = 0;  // halvings of every texture; the forms of things become simpler with it
    float exposure = 0;    // doublings of the light; the player's brightness
    bool effects = true;   // the look of PostVolumes
    bool light = true;     // off, plain colours show what light costs
    bool operator==(const RenderQuality&) const = default;
};

struct RenderStats {
    int drawCalls = 0;
    int instances = 0;
    int triangles = 0;
    double prepareMilliseconds = 0;  // the processor's share of a frame, without the wait for the screen
};

/// Draws the scene, then the interface. Absent when the game runs without a picture: everything else goes on.
class Renderer {
public:
    /// Needs a current OpenGL ES 3 context.
    static void Start();
    static void Stop();
    static bool IsRunning();
    /// False when the processor draws in its place, many times slower.
    static bool HasGraphicsCard();
    /// Makes HasGraphicsCard true in any case, to get the same picture from the processor, however long that takes.
    inline static bool assumesGraphicsCard = false;
    static void DrawFrame(int pixelWidth, int pixelHeight);

    static RenderQuality& Quality();
    static const RenderStats& Stats();
    /// The last drawn frame; none when nothing is drawn.
    static std::shared_ptr<Texture> Capture();
    /// What that camera sees, whatever is on the screen; none when nothing is drawn.
    static std::shared_ptr<Texture> Photograph(const Camera& camera, int width, int height);
    /// The same, but cut out in front of a transparent background, and in a light of its own. It ignores the player's
    /// brightness, so that it matches the interface's other pictures.
    static std::shared_ptr<Texture> Photograph(const Camera& camera, int width, int height, Lighting light);
    /// A photograph in two steps, for code that takes many.
    static void Draw(const Camera& camera, RenderTexture& onto);
    static std::shared_ptr<Texture> Read(const RenderTexture& picture);
};

}  // namespace Engine
