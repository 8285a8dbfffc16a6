#pragma once

#include <string>

namespace Engine {

/// The text of the programs that run on the graphics chip.
struct Shaders {
    /// Metres from one end of a shadow map's depths to the other.
    static constexpr float ShadowDepth = 60;

    /// Places an instance, skinned or not.
    static const std::string WorldVertex;
    /// The light of the shop, most of it found at the corners of triangles.
    static const std::string SurfaceVertex;
    static const std::string SurfaceFragment;
    /// Depth alone.
    static const std::string DepthFragment;
    static const std::string SilhouetteFragment;
    /// A triangle that covers the picture.
    static const std::string ScreenVertex;
    static const std::string ShadeFragment;
    static const std::string BlurFragment;
    static const std::string OutlineFragment;
    /// The finished picture, on its way to the screen.
    static const std::string LookFragment;
};

}  // namespace Engine
