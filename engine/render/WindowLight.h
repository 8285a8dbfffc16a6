#pragma once

#include <vector>

#include "engine/render/Gpu.h"
#include "engine/render/Light.h"

namespace Engine {

/// A picture of the wall with the windows, bright where the sun comes through.
class WindowLight {
public:
    WindowLight();
    /// Draws it anew when the panes have changed.
    void Show(const std::vector<SunPane>& newPanes);
    GLuint Picture() const { return picture; }
    /// From z and y on the wall to the picture: factors, then offsets.
    Vec4 FromWall() const { return fromWall; }

private:
    std::vector<SunPane> panes;
    Vec4 fromWall{0};
    GpuPicture picture;
};

}  // namespace Engine
