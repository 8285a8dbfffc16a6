/*
 * Paints one view of the world in two halves: the CPU first sorts what is there into draw lists
 * and fills the frame block, then everything is uploaded and the passes run. Add puts each part
 * into a list by its shading and opacity, and casters into the shadow maps they reach. The passes
 * share OpenGL state and the lists, so their order matters: shadow maps, screen shading, solid
 * things, see-through things, outlines, interface. The lists and the frame block are filled anew
 * for each painting.
 */
#include "engine/render/WorldPainter.h"

#include <algorithm>
#include <glm/gtc/matrix_access.hpp>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/animation/Animator.h"
#include "engine/core/ThreadTime.h"
#include "engine/render/DrawCount.h"
#include "engine/render/Drawable.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/RenderWorld.h"
#include "engine/render/RoomLight.h"
#include "engine/render/Shaders.h"
#include "engine/ui/Interface.h"

namespace Engine {
namespace {

/// Soft edges swallow the shadows of small things, sooner if these are far away.
bool ThrowsVisibleShadow(const Drawable& drawable, Vec3 eye) {
    // At 10 m a thing must be larger than 0.62 m to count.
    return drawable.size > 0.12f + 0.05f * glm::distance(eye, drawable.bounds.Centre());
}

/// What lies within a nearer shadow map, its shadow included, is of no use to the next one.
bool CoversShadowOf(const View& fromSun, const Bounds& bounds) {
    constexpr float Inside = 0.9f;  // the map ends at 1, and soft edges look around
    // Only x and y matter: a shadow falls along the sun's direction, which is this view's z, so it
    // keeps the x and y of what throws it.
    const Bounds seen = bounds.Transformed(fromSun.worldToClip);
    const Vec3 most = glm::max(glm::abs(seen.min), glm::abs(seen.max));
    return most.x < Inside && most.y < Inside;
}

/// A box around what lies in front of the eye, seen from the sun. It moves in whole texels, so that edges of shadows
/// stand still while the player walks.
View ViewFromSun(const View& view, const Lighting& light, float reach, int texels) {
    // The transpose undoes the rotation, which gives the direction of the look in the world.
    const Vec3 ahead = glm::transpose(glm::mat3(view.worldToView)) * Forward;
    const Vec3 toSun = Normalized(light.toSun);
    // With the sun almost straight above or below, Up would be parallel to the look and give no
    // usable rotation, so Forward takes its place.
    const Quat rotation = LookRotation(-toSun, std::abs(toSun.y) > 0.99f ? Forward : Up);
    const float radius = reach * 0.5f;
    const float texel = reach / static_cast<float>(texels);
    // The centre is expressed in the sun's axes, so that rounding x and y below moves it along the
    // texels. With a reach of 40 it lies 16 m ahead of the eye, and the box is 20 m to each side
    // of it.
    Vec3 centre = glm::inverse(rotation) * (view.position + ahead * (radius * 0.8f));
    centre.x = std::floor(centre.x / texel) * texel;
    centre.y = std::floor(centre.y / texel) * texel;
    // Stepping back by half the depth puts the centre in the middle of the range from 0 to
    // ShadowDepth, so things between the sun and the box still cast.
    return View(rotation * (centre - Vec3(0, 0, Shaders::ShadowDepth * 0.5f)), rotation,
                glm::orthoLH_NO(-radius, radius, -radius, radius, 0.0f, Shaders::ShadowDepth));
}

}  // namespace

WorldPainter::WorldPainter()
    : surface("surface", Shaders::SurfaceVertex, Shaders::SurfaceFragment,
              Skinned | Pictured | Glowing | Haloed | HardShadows | Shaded | Unlit | Darkening | Shiny | Printed),
      depthOnly("depth", Shaders::WorldVertex, Shaders::DepthFragment, Skinned),
      frameBuffer(MakeName(glGenBuffers)),
      plainDepth(MakeName(glGenSamplers)) {
    // The shadow map is compared in one place and read in another.
    glSamplerParameteri(plainDepth, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glSamplerParameteri(plainDepth, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

void WorldPainter::Paint(const View& view, Target& into) {
    DrawCount::stats.prepareMilliseconds += MillisecondsOf([&] {
        // The order counts: the sun's views need the map size chosen here, and Gather needs those
        // views to pick casters.
        ChooseQuality();
        LookFromSun(view);
        Gather(view);
        Describe(view);
    });
    // Comes after Describe, as the frame block is sent whole, and before the first pass that draws
    // from the lists.
    Upload(view.position);

    glDisable(GL_CULL_FACE);  // cloth is thin and seen from both sides
    glFrontFace(GL_CW);       // as the left-handed world shows its triangles
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_STENCIL_TEST);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    BindTexture(BonesUnit, bones.Picture());
    windows.Bind();
    environment.Bind();
    DrawShadows();
    if (shadeKinds) shade.Find(solid, depthOnly, view, into, shadeKinds);
    DrawWorld(view, into);
    outlines.Draw(view, many, into);
    into.Bind();
    Interface::DrawInFront(view, into.Height());
}

// Works on a copy of the settings. Without light both shadows and occlusion are switched off
// first, so shadeKinds becomes 0 and the screen pass is skipped.
void WorldPainter::ChooseQuality() {
    quality = Renderer::Quality();
    quality.shadowMapSize = std::clamp(quality.shadowMapSize, 256, 4096);
    if (!quality.light) {
        quality.shadows = 0;
        quality.occlusion = false;
    }
    // Shadows at 1 use the HardShadows trait in DrawWorld instead; soft ones are asked for from 2
    // upwards.
    shadeKinds = (quality.occlusion ? unsigned{Contacts} : 0) | (quality.shadows > 1 ? unsigned{SoftShadows} : 0);
}

void WorldPainter::Upload(Vec3 eye) {
    for (auto* list : {&solid, &clear, &halos, &shades, &ghosts}) list->Upload();
    for (auto& list : casting) list.Upload();
    outlines.Upload(eye);
    bones.Upload();
    glBindBuffer(GL_UNIFORM_BUFFER, frameBuffer);
    // Giving the buffer new storage each time lets the driver keep the old contents for draws that
    // still read them.
    glBufferData(GL_UNIFORM_BUFFER, sizeof(frame), &frame, GL_STREAM_DRAW);
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, frameBuffer);
}

// --- what is there --------------------------------------------------------------------------------------------

void WorldPainter::LookFromSun(const View& view) {
    // At least one view is made even without shadows, as Add looks at the last one; the upper
    // limit matches the number of casting lists.
    const int maps = std::clamp(quality.shadowCascades, 1, FrameBlock::MostShadowMaps);
    // From clip space to the 0..1 of a texture.
    const Mat4 toTexture = glm::translate(Mat4(1), Vec3(0.5f)) * glm::scale(Mat4(1), Vec3(0.5f));
    sunViews.clear();
    for (int i = 0; i < maps; ++i) {
        // Squaring the share makes the near maps small and therefore fine: three maps over 90 m
        // reach 10, 40 and 90 m.
        const float share = static_cast<float>(i + 1) / static_cast<float>(maps);
        frame.shadowReach[i] = std::max(quality.shadowDistance, 1.0f) * share * share;
        sunViews.push_back(ViewFromSun(view, Lighting::Current(), frame.shadowReach[i], quality.shadowMapSize));
        frame.worldToShadow[i] = toTexture * sunViews[i].worldToClip;
    }
    frame.eye = Vec4(view.position, maps);
}

void WorldPainter::Gather(const View& view) {
    constexpr int SweepEvery = 600;
    // In pixels of a small screen; hardly any corner is that far off.
    constexpr float Blur = 1.5f, HalfHeight = 360;
    // Each step of the texture limit allows four times the error: 4 at a limit of 1, 16 at 2.
    const float coarser = std::exp2(2 * static_cast<float>(quality.textureLimit));
    // At 1 m, half the picture is 1 / viewToClip[1][1] metres high. With a vertical field of 90
    // degrees that entry is 1, so edges may be off by 1.5 / 360, about 4 mm for each metre of
    // distance.
    roughness = coarser * Blur / (HalfHeight * view.viewToClip[1][1]);
    if (++paintings % SweepEvery == 0) pictures.DropUnused();
    Drawable::BeginFrame();
    bones.Clear();
    for (auto* list : {&solid, &clear, &halos, &shades, &ghosts}) list->Clear();
    for (auto& list : casting) list.Clear();
    outlines.Clear();
    // Has to run before the loop, in which Add asks what is hidden.
    hidden.Find(view, RenderWorld::Get().occluders);
    const auto& drawables = RenderWorld::Get().drawables;
    for (std::size_t i = 0; i < drawables.size(); ++i) {
        Drawable::Prefetch(drawables, i);
        if (drawables[i]->Refresh()) Add(*drawables[i], view);
    }
    // With the nearest first, the depth test can reject what lies behind before it is shaded.
    solid.SortFrontToBack(view.position);
    shades.SortFrontToBack(view.position);
    halos.SortFrontToBack(view.position);
    ghosts.SortFrontToBack(view.position);
    for (std::size_t i = 0; i < sunViews.size(); ++i) casting[i].SortFrontToBack(sunViews[i].position);
    // Blending depends on the order, so what is farther has to be in the picture already.
    clear.SortBackToFront(view.position);
}

// A drawable can be seen, cast a shadow, do both or neither. Something outside the view still goes
// to the shadow maps, since its shadow may fall into the view.
void WorldPainter::Add(Drawable& drawable, const View& view) {
    const bool inHands = drawable.renderer.inHands;
    if (inHands) drawable.BringClose(view.worldToHands);
    // Things in hands skip both tests, and they never cast.
    const bool seen = inHands || (view.Sees(drawable.bounds) && !hidden.Hides(drawable.bounds));
    const bool casts = quality.shadows > 0 && drawable.renderer.castsShadow && !inHands &&
                       ThrowsVisibleShadow(drawable, view.position) && sunViews.back().Sees(drawable.bounds);
    if (!seen && !casts) return;
    // Asked for only after the early return, so a drawable that is neither seen nor casting takes
    // no pose. Meshes without a skin use 0.
    const auto pose = drawable.renderer.mesh->skinned ? bones.PoseOf(drawable.animator.Get()) : 0;
    if (seen) {
        const auto& mesh = inHands ? drawable.WholeMesh() : drawable.MeshAt(view.position, roughness);
        if (drawable.renderer.takesOutline && drawable.renderer.outline.a > 0) outlines.Add(drawable, mesh, pose, view);
        if (inHands) outlines.AddHands(drawable, mesh, pose);
        for (std::size_t part = 0; part < mesh.parts.size(); ++part) {
            const auto* material = drawable.MaterialOf(part);
            if (!material || material->tint.a <= 0 || mesh.parts[part].indexCount == 0) continue;
            const auto shading = mesh.parts[part].shading;
            // These parts and the computed occlusion are alternatives; with occlusion on, they are
            // left out.
            if (shading == Shading::Shade && quality.occlusion) continue;
            // Tint and opacity count together: 0.8 times 0.5 leaves 0.4, a ghost. The shading is
            // looked at first, so glass stays in its sorted list however faint it is.
            const bool isGhost = material->tint.a * drawable.renderer.opacity < 1;
            auto& list = shading == Shading::Shade   ? shades
                         : shading == Shading::Halo  ? halos
                         : shading == Shading::Glass ? clear
                         : shading == Shading::Print ? clear
                         : isGhost                   ? ghosts
                                                     : solid;
            list.Add(mesh, part, drawable, *material, pictures.Of(material->texture), pose);
        }
    }
    // Goes from the nearest map to the widest. A thing across the edge of one map is put into the
    // next as well, so its shadow doesn't break off there.
    for (std::size_t map = 0; casts && map < sunViews.size(); ++map) {
        if (!sunViews[map].Sees(drawable.bounds)) continue;
        AddCaster(drawable, pose, view.position, casting[map]);
        if (CoversShadowOf(sunViews[map], drawable.bounds)) break;
    }
}

// Only fully opaque solid parts cast. The texture is 0, as the shadow pass writes nothing but
// depth.
void WorldPainter::AddCaster(Drawable& drawable, std::uint32_t pose, Vec3 eye, DrawList& list) {
    const auto& mesh = drawable.LightMesh(eye);
    for (std::size_t part = 0; part < mesh.parts.size(); ++part) {
        const auto* material = drawable.MaterialOf(part);
        if (mesh.parts[part].shading != Shading::Solid || !material || material->tint.a < 1) continue;
        list.Add(mesh, part, drawable, *material, 0, pose);
    }
}

void WorldPainter::Describe(const View& view) {
    const auto& light = Lighting::Current();
    frame.toSun = Vec4(Normalized(light.toSun), light.indoorSun);
    // Each step of the quality's exposure doubles the brightness, and -1 halves it.
    frame.sun = Vec4(light.sun, light.exposure * std::exp2(quality.exposure));
    frame.skyUp = Vec4(light.skyUp, 0);
    frame.skyDown = Vec4(light.skyDown, light.rim);
    frame.skyAside = Vec4(light.skyAside, 0);
    frame.window = Vec4(light.window, light.outdoors);
    frame.occlusionTint = Vec4(light.occlusionTint, 0);
    frame.fog = Vec4(light.fog, light.fogDensity);
    // Must come before the lamps: each of them looks up its room in the rows and the count that
    // this fills.
    NearestRooms(view.position);
    NearestLamps(view);
    if (quality.shadows > 0 || quality.occlusion) environment.Show(view.position);  // else nothing shines
}

void WorldPainter::NearestRooms(Vec3 eye) {
    struct Near {
        float distance;
        const RoomLight* room;
    };
    // Kept between calls to reuse its memory. All painters share it, so only one may run this at a
    // time.
    static std::vector<Near> rooms;
    rooms.clear();
    // Set before the early return, so that no rooms of the previous painting remain.
    frame.counts.y = 0;
    if (!Lighting::Current().hasRooms) return;
    for (const auto* room : RenderWorld::Get().rooms) {
        const auto& [least, most] = room->inside;
        const Vec3 from = room->Owner().PointToLocal(eye);
        // Clamping gives the nearest point of the box, so the distance is 0 for a room the eye is
        // in.
        rooms.push_back({glm::distance(from, glm::clamp(from, least, most)), room});
    }
    const auto count = std::min<std::size_t>(rooms.size(), FrameBlock::MostRooms);
    // Only the first `count` entries are put in order; the rest are not used.
    std::partial_sort(rooms.begin(), rooms.begin() + count, rooms.end(),
                      [](const Near& a, const Near& b) { return a.distance < b.distance; });
    for (std::size_t i = 0; i < count; ++i) {
        const auto& room = *rooms[i].room;
        const Mat4 toRoom = room.FromWorld();
        for (int row = 0; row < 3; ++row) frame.roomRows[i * 3 + row] = glm::row(toRoom, row);
        frame.roomLight[i] = Vec4(room.sky * Lighting::Current().indoors, room.glass);
        const int picture = windows.Find(room.panes);
        const Vec4 onWall = windows.Shown(picture).toPicture;
        const Vec2 factor(onWall), offset(onWall.z, onWall.w);
        const Vec2 middle(room.inside.Centre()), half = Vec2(room.inside.Size()) * 0.5f;
        // Takes a place in the room, from -1 to 1, straight to the picture of its windows. In a
        // room from 0 to 4 m, half and middle are both 2, so -1 becomes 0 m and 1 becomes 4 m
        // before the wall's own factor and offset apply.
        frame.roomPanes[i] = Vec4(half * factor, middle * factor + offset);
        // Where the room's local z of 0 lies on the same scale: for a room from 0 to 5 m deep this
        // is -1, its near end.
        frame.roomFronts[i] = -room.inside.Centre().z / (room.inside.Size().z * 0.5f);
        frame.roomWindows[i] = static_cast<float>(picture);
    }
    frame.counts.y = static_cast<float>(count);
}

// Returns the first room whose scaled coordinates all lie between -1 and 1, or -1 when there is
// none. It knows only the rooms that NearestRooms has put into the frame block.
int WorldPainter::RoomAround(Vec3 place) const {
    for (int i = 0; i < ToInt(frame.counts.y); ++i) {
        const Vec4* rows = frame.roomRows + i * 3;
        const auto isWithin = [&](const Vec4& row) { return std::abs(glm::dot(row, Vec4(place, 1))) < 1; };
        if (std::all_of(rows, rows + 3, isWithin)) return i;
    }
    return -1;
}

/// The nearest of those that shine on anything in view: lamps behind the eye would leave no room for those ahead.
void WorldPainter::NearestLamps(const View& view) {
    constexpr float Reach = 3;  // in ranges; a hundredth of the light is left there
    struct Lamp {
        float distance;
        Vec3 place;
        float range;
        const Light* light;
    };
    static std::vector<Lamp> lamps;
    lamps.clear();
    for (const auto* light : RenderWorld::Get().lights) {
        if (light->intensity <= 0 || light->range <= 0) continue;
        Vec3 place = light->Owner().Position();
        float range = light->range;
        if (light->inHands) {
            // The range shrinks with the distance to the eye: a lamp with a range of 4 m, brought
            // from 0.5 m to 0.05 m, keeps 0.4 m. The lower limit prevents a division by zero, and
            // the place has to change between the two steps.
            range /= std::max(glm::distance(view.position, place), 1e-3f);
            place = view.worldToHands * Vec4(place, 1);
            range *= glm::distance(view.position, place);
        }
        const Vec3 reach(range * Reach);
        if (view.Sees({place - reach, place + reach}))
            lamps.push_back({glm::distance(view.position, place), place, range, light});
    }
    const auto count = std::min<std::size_t>(lamps.size(), FrameBlock::MostLamps);
    std::partial_sort(lamps.begin(), lamps.begin() + count, lamps.end(),
                      [](const Lamp& a, const Lamp& b) { return a.distance < b.distance; });
    for (std::size_t i = 0; i < count; ++i) {
        const auto& [distance, place, range, light] = lamps[i];
        // Stored so that the squared distance times this is 1 at the lamp's range.
        frame.lampPlaces[i] = Vec4(place, 1 / (range * range));
        frame.lampColours[i] = Vec4(light->colour * light->intensity, RoomAround(place));
    }
    frame.counts.x = static_cast<float>(count);
}

// --- passes ---------------------------------------------------------------------------------------------------

void WorldPainter::DrawShadows() {
    const bool any = quality.shadows > 0;
    // Without shadows a tiny map is still cleared and bound, so the shaders find a depth texture
    // on both units.
    const int size = any ? quality.shadowMapSize : 1;
    const int maps = static_cast<int>(sunViews.size());
    // The maps lie side by side in one texture: three of 2048 make it 6144 wide, and the last
    // begins at 4096.
    shadows.Fit(size * maps, size, Target::Depth);
    BindTexture(ImageUnit, shadows.DepthTexture());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    shadows.Bind();
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LESS);
    // Clearing obeys the depth mask, so it must be on by now.
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_POLYGON_OFFSET_FILL);
    // Pushes the stored depths away from the sun, more on steep slopes, so that surfaces don't
    // shadow themselves.
    glPolygonOffset(2, 4);
    for (int i = 0; i < maps && any; ++i) {
        glViewport(i * size, 0, size, size);
        casting[i].Draw(depthOnly, sunViews[i].worldToClip);
    }
    glDisable(GL_POLYGON_OFFSET_FILL);
    BindTexture(ShadowsUnit, shadows.DepthTexture());
    BindTexture(ShadowDepthsUnit, shadows.DepthTexture());
    // A sampler overrides the texture's own settings on its unit. This one doesn't compare, so the
    // same texture gives plain depths here and comparisons on the other unit.
    glBindSampler(ShadowDepthsUnit, plainDepth);
}

void WorldPainter::DrawWorld(const View& view, Target& into) {
    const Vec3 sky = Lighting::Current().background;
    // The depth test, its function and the depth mask are not set here; DrawShadows sets them, and
    // whatever runs in between must leave them so.
    many.Fit(into.Width(), into.Height(), Target::ColourAndDepth, GL_RGBA8, quality.samples);
    many.Bind();
    if (Lighting::Current().hasBackground) glClearColor(sky.r, sky.g, sky.b, 1);
    else glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    BindTexture(ShadeUnit, shade.Picture());
    unsigned traits = 0;
    if (shadeKinds) traits |= Shaded;
    if (quality.shadows == 1) traits |= HardShadows;
    // Replaces the other traits rather than joining them.
    if (!quality.light) traits = Unlit;
    solid.Draw(surface, view.worldToClip, traits);

    glEnable(GL_BLEND);
    // Colours arrive already multiplied by their alpha. With an alpha of 0 a colour is simply
    // added, as light is.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // See-through things are still hidden by solid ones, but must not hide each other.
    glDepthMask(GL_FALSE);
    shades.Draw(surface, view.worldToClip, traits);
    clear.Draw(surface, view.worldToClip, traits);
    halos.Draw(surface, view.worldToClip, traits);
    glDepthMask(GL_TRUE);
    DrawGhosts(view, traits);
    Interface::DrawWorld(view, into.Height());
    glDisable(GL_BLEND);

    // Brings the samples together into the target, which has only colour.
    many.CopyColour(into);
}

/// Their depths first, so that only the nearest surface shows, not the boards and backs inside. Two at the same depth
/// would flicker, so the stencil lets only one of them show, and the offset puts them a hair in front of solid things
/// there.
void WorldPainter::DrawGhosts(const View& view, unsigned traits) {
    // Stays on for both passes: the second accepts only equal depths, so both have to be offset
    // alike.
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(-1, -8);
    glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
    ghosts.Draw(depthOnly, view.worldToClip);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDepthFunc(GL_EQUAL);
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, 0, 0xff);
    // The first surface drawn at a pixel raises the stencil from 0 to 1, and the next one there
    // fails the test. DrawWorld clears the stencil for each painting.
    glStencilOp(GL_KEEP, GL_KEEP, GL_INCR);
    ghosts.Draw(surface, view.worldToClip, traits);
    glDisable(GL_STENCIL_TEST);
    // The interface is drawn next and would otherwise inherit the test for equal depths.
    glDepthFunc(GL_LESS);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

}  // namespace Engine
