#pragma once

#include "engine/core/Math.h"

namespace Engine {

/// What all programs share during one picture; the Frame block in Shaders.cpp is its other half.
struct FrameBlock {
    static constexpr int MostShadowMaps = 4;
    static constexpr int MostLamps = 12;
    static constexpr int MostRooms = 4;

    Mat4 worldToShadow[MostShadowMaps];
    Vec4 shadowReach{0};
    Vec4 eye{0};
    Vec4 toSun{0};
    Vec4 sun{0};
    Vec4 skyUp{0};
    Vec4 skyDown{0};
    Vec4 skyAside{0};
    Vec4 window{0};
    Vec4 occlusionTint{0};
    Vec4 fog{0};
    Vec4 counts{0};
    Vec4 lampPlaces[MostLamps];
    Vec4 lampColours[MostLamps];
    Vec4 roomRows[MostRooms * 3];
    Vec4 roomPanes[MostRooms];
    Vec4 roomLight[MostRooms];
    Vec4 roomFronts{0};
    Vec4 roomWindows{0};
};

}  // namespace Engine
