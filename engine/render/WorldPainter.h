#pragma once

#include <array>

#include "engine/render/BonePoseTexture.h"
#include "engine/render/DrawList.h"
#include "engine/render/EnvironmentMap.h"
#include "engine/render/FrameBlock.h"
#include "engine/render/OcclusionCuller.h"
#include "engine/render/Outlines.h"
#include "engine/render/ProgramVariants.h"
#include "engine/render/Renderer.h"
#include "engine/render/ScreenSpaceShadows.h"
#include "engine/render/Target.h"
#include "engine/render/TextureCache.h"
#include "engine/render/View.h"
#include "engine/render/WindowLight.h"

namespace Engine {

/// Draws the world as one view sees it: shadows first, then the light, then what is see-through.
class WorldPainter {
public:
    WorldPainter();
    /// The finished picture is in `into`, which only has colour.
    void Paint(const View& view, Target& into);
    /// Where hands are in the picture that was just painted.
    void BindHands(const View& view) { BindTexture(HandsUnit, outlines.FindHands(view, many)); }

private:
    void ChooseQuality();
    void LookFromSun(const View& view);
    void Gather(const View& view);
    void Add(class Drawable& drawable, const View& view);
    static void AddCaster(Drawable& drawable, std::uint32_t pose, Vec3 eye, DrawList& list);
    void Upload(Vec3 eye);
    void Describe(const View& view);
    void NearestRooms(Vec3 eye);
    void NearestLamps(const View& view);
    int RoomAround(Vec3 place) const;
    void DrawShadows();
    void DrawWorld(const View& view, Target& into);
    void DrawGhosts(const View& view, unsigned traits);

    RenderQuality quality;
    unsigned shadeKinds = 0;  // what ScreenSpaceShadows has to find
    float roughness = 0;      // how far off edges may be, in metres for each metre of distance
    ProgramVariants surface;
    ProgramVariants depthOnly;

    TextureCache pictures;
    BonePoseTexture bones;
    DrawList solid{0};
    DrawList clear{1};
    DrawList halos{1};   // light adds up in any order; no part of a mesh is in both
    DrawList shades{2};  // below things
    DrawList ghosts{7};  // solid things that are see-through now
    std::array<DrawList, FrameBlock::MostShadowMaps> casting{DrawList(3), DrawList(4), DrawList(5), DrawList(6)};
    FrameBlock frame;
    OcclusionCuller hidden;
    std::vector<View> sunViews;  // one for each shadow map; the last sees everything that casts one
    GpuBuffer frameBuffer;
    GpuSampler plainDepth;
    Target shadows;
    ScreenSpaceShadows shade;
    WindowLight windows;
    EnvironmentMap environment;
    Outlines outlines;
    Target many;  // anti-aliased
    int paintings = 0;
};

}  // namespace Engine
