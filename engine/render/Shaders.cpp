/*
 * Joins shared pieces of GLSL into the text of the renderer's programs, and leaves variants such
 * as SKINNED or SHADED to preprocessor tests. The vertex programs place instances in the world;
 * SurfaceVertex also finds most of the light, to which SurfaceFragment adds windows, shadows and
 * tone. ShadeFragment turns a depth picture into openness, sun and nearness, BlurFragment smooths
 * that along rows and then columns, and SurfaceFragment reads texels of the same form. The strings
 * are built from top to bottom at program start, so a piece must stand above whatever joins it,
 * and static initialisers elsewhere can't count on them.
 */
#include "engine/render/Shaders.h"

namespace Engine {
namespace {

// Must come first in a program, and once: GLSL ES allows nothing before the version line, not even
// an empty line, which is why the text starts right behind the opening bracket. Fragment programs
// have no default precision for floats and only a medium one for integers, so both are set here
// for either kind of program. sampler2DShadow has no default either and wouldn't compile without
// its line. The same goes for sampler2DArray, which isn't listed, so each declaration of one has
// to name its own precision.
const std::string Head = R"(#version 300 es
precision highp float;
precision highp int;
precision highp sampler2D;  // for depths and bones; the default is too coarse on phones
precision highp sampler2DShadow;
)";

/// The same in every program that looks at the world; FrameBlock.h is its other half.
const std::string Frame = R"(
layout(std140) uniform Frame {
    mat4 worldToShadow[4];  // to 0..1 of each map, the nearest first
    vec4 shadowReach;   // metres across each map
    vec4 eye;           // w: number of shadow maps
    vec4 toSun;         // w: share of the sun in rooms, away from the patches on the floor
    vec4 sun;           // w: exposure
    vec4 skyUp;
    vec4 skyDown;       // w: rim
    vec4 skyAside;
    vec4 window;        // w: ambient factor outdoors
    vec4 occlusionTint;
    vec4 fog;           // w: density
    vec4 counts;        // x: lamps, y: rooms
    vec4 lampPlaces[12];   // w: 1 / range squared
    vec4 lampColours[12];  // w: index of the lamp's room; -1 outdoors
    vec4 roomRows[12];     // three per room: from the world to -1..1 within its walls
    vec4 roomPanes[4];     // from x and y on the window wall to the picture of its windows: factors, then offsets
    vec4 roomLight[4];     // share of the sky's light that gets in; w: share of lamplight that passes through the walls
    vec4 roomFronts;       // z of the window wall, where the room is -1..1
    vec4 roomWindows;      // index of the picture of its windows
};
)";

// Turns linear light into sRGB, channel by channel. Both branches are worked out and step picks
// one, so the power also runs for dark values; max keeps its base positive there, since pow of a
// negative number is undefined, and changes nothing where the curve is used. The branches meet:
// 0.0031308 gives about 0.0404 by either one, 0.5 gives about 0.735, and 1 gives 1. Nothing is
// clamped, so light above 1 comes out above 1.
const std::string ToScreen = R"(
vec3 Srgb(vec3 x) {
    return mix(x * 12.92, 1.055 * pow(max(x, vec3(0.0031308)), vec3(1.0 / 2.4)) - 0.055, step(0.0031308, x));
}
)";

/// Points in front of the eye, from the depth picture.
const std::string FromDepth = R"(
uniform vec4 unproject;
float Distance(float depth) { return unproject.w / (depth * 2.0 - 1.0 - unproject.z); }
vec3 PlaceOf(vec2 at, float depth) {
    float z = Distance(depth);
    return vec3((at * 2.0 - 1.0) * unproject.xy * z, z);
}
)";

/// ScreenSpaceShadows' texels hold openness, sun, and the nearness of their surface: 1 / metres, since that grows
/// evenly across the picture of a flat surface. Stored as its root, it is as exact far away as close by.
const std::string ShadeTexels = R"(
const float Nearest = 0.05;  // metres; no camera sees anything closer
float NearnessOf(vec4 found) {
    float root = found.b + found.a / 255.0;
    return root * root / Nearest;
}
vec2 Packed(float distance) {
    float steps = sqrt(min(Nearest / distance, 1.0)) * 255.0;
    return vec2(floor(steps) / 255.0, fract(steps));
}
/// How much the surface would have to bend to continue on either side of a texel: a flat one's nearness grows evenly.
vec2 Bends(vec2 beyond, vec2 next, float here) { return abs(beyond - 2.0 * next + here); }
)";

/// Puts a vertex of an instance where it stands in the world.
const std::string Instances = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec2 pictureAt;
layout(location = 4) in float slot;
layout(location = 5) in vec4 joints;
layout(location = 6) in vec4 weights;
layout(location = 7) in vec4 rowX;
layout(location = 8) in vec4 rowY;
layout(location = 9) in vec4 rowZ;
layout(location = 10) in uvec4 slots;
layout(location = 11) in uvec4 look;  // tint, emission, finish, bones
layout(location = 12) in vec4 picture;

uniform mat4 toClip;
uniform sampler2D bones;

invariant gl_Position;  // must give exactly the depths that another program has drawn

vec4 Rgba(uint bits) {
    return vec4(bits & 255u, bits >> 8 & 255u, bits >> 16 & 255u, bits >> 24) / 255.0;
}
vec3 Linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }
vec4 LinearRgba(uint bits) {
    vec4 c = Rgba(bits);
    return vec4(Linear(c.rgb), c.a);
}

#ifdef SKINNED
vec4 BoneRow(int joint, int row) {
    int at = int(look.w) + joint * 3 + row;
    return texelFetch(bones, ivec2(at & 1023, at >> 10), 0);
}
vec4 PoseRow(int row) {
    return BoneRow(int(joints.x), row) * weights.x + BoneRow(int(joints.y), row) * weights.y +
           BoneRow(int(joints.z), row) * weights.z + BoneRow(int(joints.w), row) * weights.w;
}
#endif

void PlaceVertex(out vec3 place, out vec3 facing) {
    vec4 at = vec4(position, 1);
    vec3 n = normal.xyz;
#ifdef SKINNED
    vec4 x = PoseRow(0), y = PoseRow(1), z = PoseRow(2);
    at.xyz = vec3(dot(x, at), dot(y, at), dot(z, at));
    n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
#endif
    place = vec3(dot(rowX, at), dot(rowY, at), dot(rowZ, at));
    // Cofactors keep normals perpendicular on stretched things, and flip them on mirrored ones, as their triangles are.
    facing = vec3(dot(cross(rowY.xyz, rowZ.xyz), n), dot(cross(rowZ.xyz, rowX.xyz), n),
                  dot(cross(rowX.xyz, rowY.xyz), n));
    gl_Position = toClip * vec4(place, 1);
}
)";

// FromRoom takes w = 1 for places and w = 0 for directions, which must not be shifted. Three rows
// belong to a room, so room 2 uses rows 6 to 8, and twelve rows allow four rooms. RoomBefore needs
// a normal of length 1 to step 5 cm, and where rooms overlap the lowest index wins. In WindowAt, a
// place at x 0.1 and z 0 with a way of 0.2 and 0.5 meets a wall at z 1 after 2 steps, at x 0.5.
// Within one room this changes linearly with the place, so corners can be interpolated.
const std::string Rooms = R"(
vec3 FromRoom(vec4 it, int room) {
    return vec3(dot(roomRows[room * 3], it), dot(roomRows[room * 3 + 1], it), dot(roomRows[room * 3 + 2], it));
}
/// The index of the room just in front of a surface, since walls stand right on a room's border; -1 outdoors.
int RoomBefore(vec3 place, vec3 n) {
    const float Border = 1.002;  // a little over 1, for corners where two walls meet
    place += n * 0.05;
    for (int i = 0; i < int(counts.y); ++i) {
        if (all(lessThan(abs(FromRoom(vec4(place, 1), i)), vec3(Border)))) return i;
    }
    return -1;
}
/// Where the sun's ray crosses the window wall, in the picture of its windows; z: 1 outdoors, where no wall blocks it.
/// Outdoors, the nearest room's wall is used, so that the light has no breaks on things in a doorway.
vec3 WindowAt(vec3 place, int room) {
    int seenFrom = max(room, 0);
    vec3 at = FromRoom(vec4(place, 1), seenFrom), way = FromRoom(vec4(toSun.xyz, 0), seenFrom);
    vec2 wall = way.z > 1e-5 ? at.xy + way.xy * ((roomFronts[seenFrom] - at.z) / way.z) : vec2(-9);
    return vec3(wall * roomPanes[seenFrom].xy + roomPanes[seenFrom].zw, room < 0 ? 1.0 : 0.0);
}
float WindowsOf(int room) { return roomWindows[max(room, 0)]; }
)";

/// Light that comes from everywhere.
const std::string AmbientLight = R"(
float Glass(int room) { return room < 0 ? 1.0 : roomLight[room].w; }
vec3 Ambient(vec3 place, vec3 n, int room) {
    vec3 light = mix(skyDown.rgb, skyUp.rgb, 0.5 + 0.5 * n.y) + skyAside.rgb * (1.0 - abs(n.y)) + window.rgb * max(0.0, -n.x);
    if (room >= 0) light *= roomLight[room].rgb;
    for (int i = 0; i < int(counts.x); ++i) {
        vec3 way = lampPlaces[i].xyz - place;
        float squared = dot(way, way);
        float share = (0.5 + 0.5 * dot(n, way) * inversesqrt(max(squared, 1e-6))) / (1.0 + squared * lampPlaces[i].w);
        int lampRoom = int(lampColours[i].w);
        float passing = lampRoom == room ? 1.0 : Glass(lampRoom) * Glass(room);
        if (room < 0 && lampRoom >= 0) passing *= smoothstep(-2.0, -0.5, way.y);  // through windows, not through roofs
        light += lampColours[i].rgb * (share * share * passing);
    }
    return room < 0 ? light * window.w : light;
}
)";

/// From the shadow maps, which lie side by side in one picture.
const std::string SunReaches = R"(
uniform sampler2DShadow shadows;

/// The first map that covers a place, and where it is in that map; the number of maps if none does.
int FindInMaps(vec3 place, out vec3 at) {
    int map = 0;
    for (; map < int(eye.w); ++map) {
        at = (worldToShadow[map] * vec4(place, 1)).xyz;
        if (all(lessThan(abs(at - 0.5), vec3(0.48)))) break;
    }
    return map;
}
vec3 InPicture(vec3 at, int map) { return vec3((at.x + float(map)) / eye.w, at.yz); }
)";

// std::to_string writes a float with six decimals, so 60 becomes 60.000000. The point matters:
// GLSL ES doesn't turn integers into floats by itself, and a bare 60 wouldn't compile here. Taking
// the number from the C++ constant keeps the program in step with code that uses
// Shaders::ShadowDepth. ShadeFragment multiplies differences of shadow map depth by it to get
// metres, so 0.05 becomes 3 m. The text has no line break of its own; the string joined after it
// has to begin with one.
const std::string SunDepth = "const float ShadowDepth = " + std::to_string(Shaders::ShadowDepth) + ";";

}  // namespace

// Shares PlaceVertex with SurfaceVertex. Together with the invariant gl_Position, this gives both
// programs identical depths, provided that toClip, the instance data and SKINNED are the same; a
// different formula in one of them would make surfaces flicker or vanish in an equal-depth test.
// Bones lie in a picture 1024 texels wide, three rows to a joint: with look.w 1020, joint 2 and
// row 1, texel 1027 is read at x 3, y 1. Each row is located on its own, so a joint may run over
// the picture's edge. The tint is linear and flat, and a fragment program may ignore it.
const std::string Shaders::WorldVertex = Head + Frame + Instances + R"(
flat out vec4 tint;
void main() {
    vec3 place, facing;
    PlaceVertex(place, facing);
    tint = LinearRgba(look.x);
}
)";

// PlaceVertex must run first, as all the light depends on place and facing. Slot 0 keeps the
// vertex colour; slots 1 to 4 multiply it by an instance colour and by 2, so a vertex colour of
// 0.5 is neutral. look.z is packed: its lowest byte is glow.a, bit 256 turns haze off, and the two
// top bytes are smoothness and metal. The first 2 metres are free of haze: at 12 m and a density
// of 0.05, exp(-0.5) lets 61 % through. The cosine in sunshine.w stays signed, because the
// fragment program flips it for triangles seen from behind.
const std::string Shaders::SurfaceVertex = Head + Frame + Instances + Rooms + AmbientLight + R"(
// Centroids, because colours would overshoot where a pixel's centre lies outside a thin triangle.
centroid out vec4 own;       // colour; a: baked occlusion
centroid out vec4 ambient;   // a: share of the light that the haze lets through
centroid out vec4 sunshine;  // WindowAt; w: cosine of the angle between normal and sun
out vec3 detail;             // uv of the picture; z: 0 seen from the front, 1 from the side
out vec3 place;
out vec3 facing;
flat out vec4 tint;
flat out vec4 glow;  // a: how far the bare tint replaces the lit colour
flat out float windowsOfRoom;
#ifdef SHINY
flat out vec2 shine;  // smoothness, metal
#endif
#ifdef PICTURED
out float tone;  // seams and folds darken what is printed on cloth
#endif

void main() {
    PlaceVertex(place, facing);
    vec3 n = normalize(facing);
    tint = LinearRgba(look.x);
    vec4 emission = LinearRgba(look.y);
    glow = vec4(emission.rgb * emission.a, float(look.z & 255u) / 255.0);

    own = colour;
    int s = int(slot);
#ifdef SHINY
    shine = s < 3 ? vec2(look.z >> 16 & 255u, look.z >> 24) / 255.0 : vec2(0);  // not the wearer's skin and hair
#endif
#ifdef PICTURED
    tone = s > 0 ? colour.g * 2.0 : 1.0;
#endif
    if (s > 0) own.rgb *= LinearRgba(slots[s - 1]).rgb * 2.0;
    own.rgb *= tint.rgb;
    // Faces without print have uv far outside the picture. Moved and scaled, that could hit another icon of the sheet.
    detail.xy = pictureAt.x < -5.0 ? pictureAt : pictureAt * picture.zw + picture.xy;

    vec3 toEye = eye.xyz - place;
    float distance = length(toEye);
    detail.z = 1.0 - abs(dot(n, toEye / distance));
    float haze = (look.z & 256u) == 0u ? fog.w : 0.0;
    ambient.a = exp(-haze * max(distance - 2.0, 0.0));
    int room = RoomBefore(place, n);
    ambient.rgb = Ambient(place, n, room);

    sunshine = vec4(WindowAt(place, room), dot(n, toSun.xyz));
    windowsOfRoom = WindowsOf(room);
}
)";

// gl_FragCoord.w is 1 / distance in a perspective picture, the same measure as the nearness in
// shade; growth is doubled because one shade texel spans two pixels. A texel whose nearness is 10
// % off weighs about 250 times less than one that matches, and the added 0.01 keeps the sum above
// zero. Soften is continuous at 0.55 and takes 1 to 0.82. Haze is mixed in before Tone, while
// light is still linear, but multiplying by solid comes after it. The colour is thus premultiplied
// by alpha in its final encoding, and the blending has to expect that.
const std::string Shaders::SurfaceFragment = Head + Frame + ToScreen + SunReaches + ShadeTexels + R"(
centroid in vec4 own;
centroid in vec4 ambient;
centroid in vec4 sunshine;
in vec3 detail;
in vec3 place;
in vec3 facing;
flat in vec4 tint;
flat in vec4 glow;
flat in float windowsOfRoom;
#ifdef SHINY
flat in vec2 shine;
#endif
#ifdef PICTURED
in float tone;
#endif

uniform lowp sampler2D image;
uniform lowp sampler2DArray windows;
uniform sampler2D shade;

out vec4 shown;

#ifdef HARD_SHADOWS
float Sun() {
    vec3 at;
    int map = FindInMaps(place, at);
    if (map == int(eye.w)) return 1.0;
    // Far enough off the surface to clear its own steps in the map, which are as high as its texels are wide.
    float off = 0.02 + 1.5 * shadowReach[map] / float(textureSize(shadows, 0).y);
    at = (worldToShadow[map] * vec4(place + normalize(facing) * off, 1)).xyz;
    return textureLod(shadows, InPicture(at, map), 0.0);  // in a branch, there are no derivatives to choose the level
}
#endif

#ifdef SHADED
/// Openness and sun, from a picture of half the resolution: of the four texels around, those of the same surface count.
vec2 Shade() {
    vec2 at = gl_FragCoord.xy * 0.5 - 0.5;
    ivec2 first = ivec2(floor(at)), last = textureSize(shade, 0) - 1;
    vec2 part = at - vec2(first);
    vec2 growth = vec2(dFdx(gl_FragCoord.w), dFdy(gl_FragCoord.w)) * 2.0;  // of nearness, from texel to texel
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; ++i) {
        ivec2 corner = ivec2(i & 1, i >> 1);
        vec4 found = texelFetch(shade, clamp(first + corner, ivec2(0), last), 0);
        vec2 way = vec2(corner) - part, near = 1.0 - abs(way);
        float away = (NearnessOf(found) - dot(way, growth)) / gl_FragCoord.w - 1.0;
        sum += vec3(found.rg, 1) * ((near.x * near.y + 0.01) / (0.00004 + away * away));
    }
    return sum.xy / sum.z;
}
#endif

/// A soft shoulder keeps bright cloth from burning out. It begins like an exponential one but nears white more slowly,
/// so that white cloth still shows its folds in the sun.
vec3 Soften(vec3 x) {
    vec3 more = max(x - 0.55, 0.0) / 0.45;
    vec3 soft = 1.0 - 0.45 / (1.0 + more + 0.5 * more * more);
    return mix(x, soft, step(0.55, x));
}
/// Softening red, green and blue separately would turn bright colours white. Softening them partly together lets pale
/// skin and cloth keep some colour.
vec3 Tone(vec3 light) {
    vec3 x = light * sun.w;
    float top = max(max(x.r, x.g), max(x.b, 0.001));
    return Srgb(mix(Soften(x), x * Soften(vec3(top)).r / top, 0.4));
}

#ifdef SHINY
uniform mediump samplerCube surroundings;
/// The surroundings and a spot of sun, as a smooth surface reflects them.
vec3 Shine(vec3 colour, vec3 around, vec3 sunlight) {
    vec3 toEye = normalize(eye.xyz - place);
    vec3 n = normalize(facing);
    float straight = dot(n, toEye);
    n = straight < 0.0 ? -n : n;
    float tight = exp2(1.0 + 8.0 * shine.x);
    float spot = pow(max(dot(n, normalize(toSun.xyz + toEye)), 0.0), tight) * (tight + 8.0) * 0.125;
    spot = min(spot, 2.5);  // a spot can fill a whole car roof; brighter, it would drown the roof's colour
    vec3 back = mix(vec3(0.06), colour, shine.y);
    back += (1.0 - back) * pow(1.0 - abs(straight), 5.0) * shine.x * 0.3;  // more would turn car roofs white
    vec3 seen = textureLod(surroundings, reflect(-toEye, n), (1.0 - shine.x) * 4.0).rgb;
    return back * (around * (seen * shine.x) + sunlight * spot);
}
#endif

#ifndef GLOWING
vec3 Lit(vec3 colour) {
    float sunny = max(gl_FrontFacing ? sunshine.w : -sunshine.w, 0.0);
    float direct = max(texture(windows, vec3(sunshine.xy, windowsOfRoom)).r, sunshine.z);
    sunny *= mix(toSun.w, 1.0, direct);
    float open = own.a;
#ifdef HARD_SHADOWS
    if (sunny * direct > 0.0) sunny *= mix(1.0, Sun(), direct);  // bounced light casts no shadows
#endif
#ifdef SHADED
    // Baked occlusion and that found on screen show the same folds and boards: the darker counts, not their product.
    vec2 found = Shade();
    open = min(open, found.x);
    sunny *= found.y;
#endif
    float rim = skyDown.w * detail.z * detail.z;
    vec3 around = ambient.rgb * mix(occlusionTint.rgb, vec3(1), open), sunlight = sun.rgb * sunny;
    vec3 lit = around * (colour + rim) + colour * sunlight;
#ifdef SHINY
    lit = lit * (1.0 - 0.5 * shine.x * shine.y) + Shine(colour, around, sunlight);
#endif
    return lit;
}
#endif

void main() {
    vec3 colour = own.rgb;
    float solid = tint.a;
#ifdef PICTURED
    vec4 print = texture(image, detail.xy);
#ifdef PRINTED
    colour = print.rgb * tint.rgb * tone;
    solid *= detail.xy == clamp(detail.xy, 0.0, 1.0) ? print.a : 0.0;
#else
    colour = mix(colour, print.rgb * tint.rgb * tone, detail.x < -5.0 ? 0.0 : print.a);
#endif
#endif
#if defined(DARKENING)
    shown = vec4(0.14, 0.06, 0.0, 1.0) * ((1.0 - own.a) * tint.a);  // warm, as all shade is
#elif defined(UNLIT)
    shown = vec4(colour * solid, solid);
#elif defined(HALOED)
    // An upright glow fades when seen edge on, where it would be a bright line. One that lies on the ground doesn't.
    float open = mix(1.0 - detail.z, 1.0, abs(normalize(facing).y));
    // Light adds up before the tone curve, so a glow should add much in the dark and little where it is bright already.
    // This alpha sees to that.
    vec3 more = min(colour * (open * ambient.a * tint.a * 2.4), 1.0);
    shown = vec4(more, (more.r + more.g + more.b) / 3.0);
#else
#ifndef GLOWING
    colour = Lit(colour);
#endif
    // Slightly shaded, or the thing's form would be lost.
    vec3 plain = tint.rgb * (0.7 + 0.3 * sunshine.w) * (1.0 - 0.4 * detail.z);
    colour = mix(colour, plain, glow.a) + glow.rgb;
    shown = vec4(Tone(mix(fog.rgb, colour, ambient.a)) * solid, solid);
#endif
}
)";

// Has no outputs: depth comes from the vertex program's position alone, so the pass costs little.
// If a colour buffer is attached and enabled, what lands in it is undefined, so colour writes have
// to be off or the buffer missing. Nothing is discarded either, so parts that a picture's alpha
// would make transparent still fill the depth as if they were solid. The vertex program has to use
// PlaceVertex if a later pass is to meet exactly these depths. This is an ordinary string, not a
// raw one, hence the written line break.
const std::string Shaders::DepthFragment = Head + "void main() {}\n";

// Draws a thing as one flat colour, without light. WorldVertex has made the tint linear, so Srgb
// brings it back to about the colour that was packed. Alpha is 1 whatever the tint's own alpha is,
// so faint things leave a full shape as well. In OutlineFragment's terms, a shape whose brightest
// channel is 0.3 or less counts as black and draws no line. That is a linear tint of about 0.07,
// so the tint of an outlined thing has to be brighter.
const std::string Shaders::SilhouetteFragment = Head + ToScreen + R"(
flat in vec4 tint;
out vec4 shown;
void main() { shown = vec4(Srgb(tint.rgb), 1); }
)";

// Needs no vertex data, just a draw of three vertices starting at 0. Their uv are (0, 0), (2, 0)
// and (0, 2), which puts them at (-1, -1), (3, -1) and (-1, 3). The screen cuts off whatever lies
// beyond 1, and uv runs from 0 to 1 over what is left. A single triangle has no diagonal along
// which pixels would be worked on twice, as two would. It runs counterclockwise, which is the
// front by default. Its depth is the middle of the range, so a depth test left on could hide it.
const std::string Shaders::ScreenVertex = Head + R"(
out vec2 uv;
void main() {
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 0, 1);
}
)";

// The target must be as large as depths, since gl_FragCoord picks the texel. Alpha holds the fine
// part of nearness, so blending has to be off: at 5 m, Packed stores 25 steps and 0.5 of the next,
// and NearnessOf gets back 0.2. Texel (1, 2) turns by 0.406 and 0.594. Sun first averages the
// depth of what blocks it, then compares over an edge of that width: a caster 2 m away gives 7 cm,
// unless the map is too coarse. Too few casters return early, which also avoids dividing by zero.
// Without its define, a channel stays 1.
const std::string Shaders::ShadeFragment = Head + Frame + FromDepth + Rooms + SunReaches + ShadeTexels + SunDepth + R"(
in vec2 uv;
uniform sampler2D depths;
uniform sampler2D shadowDepths;  // the shadow maps again, to be read instead of compared
uniform lowp sampler2DArray windows;
uniform mat4 viewToWorld;
out vec4 shown;

vec3 At(ivec2 texel, ivec2 size) {
    texel = clamp(texel, ivec2(0), size - 1);
    return PlaceOf((vec2(texel) + 0.5) / vec2(size), texelFetch(depths, texel, 0).r);
}
/// The way to the next texel on the same surface. A gap only one texel wide has none, and is taken to face the eye.
vec3 Slope(ivec2 texel, ivec2 size, vec3 here, ivec2 side) {
    vec3 before = At(texel - side, size), after = At(texel + side, size);
    vec2 beyond = 1.0 / vec2(At(texel - 2 * side, size).z, At(texel + 2 * side, size).z);
    vec2 bends = Bends(beyond, 1.0 / vec2(before.z, after.z), 1.0 / here.z);
    vec3 next = bends.y < bends.x ? after : before, way = next - here;
    bool isGap = min(bends.x, bends.y) * here.z * here.z > length(way);
    return isGap ? next * (here.z / next.z) - here : way;
}

/// Where to look. The sixteen turns together look at sixteen points around each ring, and the next ring's points lie
/// between them.
vec2 Spiral(int i, int count, vec2 turn) {
    float angle = (float(i) * 0.645833 + turn.x) * 6.2831853;
    return vec2(cos(angle), sin(angle)) * (float(i) + turn.y) / float(count);
}

#ifdef CONTACTS
/// How much of the sky over a surface is hidden by things within `reach` metres.
float Hidden(ivec2 texel, ivec2 size, vec3 here, vec3 normal, float reach, vec2 turn) {
    const int Looks = 14;
    reach = min(reach, here.z * 0.5);
    vec2 texels = reach / (unproject.xy * here.z) * 0.5 * vec2(size);
    float blocked = 0.0;
    for (int i = 0; i < Looks; ++i) {
        vec3 way = At(texel + ivec2(Spiral(i, Looks, turn) * texels), size) - here;
        float squared = dot(way, way);
        // How high the point is over the surface, less a margin so that a slanted surface doesn't hide itself.
        float height = dot(way, normal) * inversesqrt(squared + 1e-4) - 0.06;
        blocked += max(height, 0.0) * max(0.0, 1.0 - squared / (reach * reach));
    }
    return blocked * 3.6 / float(Looks);
}

/// Whether an upward surface is wide enough to stand on. Folds in a sleeve have narrow strips that face up as well.
bool IsGround(ivec2 texel, ivec2 size, vec3 here, vec3 normal) {
    const float Wide = 0.03;
    int away = int(clamp(Wide / (unproject.y * here.z) * 0.5 * float(size.y), 2.0, 16.0));
    for (int side = -away; side <= away; side += 2 * away) {
        vec3 way = At(texel + ivec2(0, side), size) - here;
        if (abs(dot(way, normal)) < 0.1 * length(way)) return true;
    }
    return false;
}

/// Looks further on floors and boards, where things stand, than on walls, which few things touch. Flat feet hide
/// little, and only close by, but without their shade things would seem to float.
float Openness(ivec2 texel, ivec2 size, vec3 here, vec3 normal, float up, vec2 turn) {
    const float Foot = 0.1, Firm = 2.5;
    float hidden = Hidden(texel, size, here, normal, mix(0.35, 0.65, max(up, 0.0)), turn);
    if (up > 0.9 && IsGround(texel, size, here, normal))
        hidden = max(hidden, Firm * Hidden(texel, size, here, normal, Foot, turn));
    return clamp(1.0 - hidden, 0.0, 1.0);
}
#endif

#ifdef SOFT_SHADOWS
/// Metres from a place to the walls of its room, towards the sun.
float ToWalls(vec3 place, int room) {
    if (room < 0) return ShadowDepth;
    vec3 at = FromRoom(vec4(place, 1), room), way = FromRoom(vec4(toSun.xyz, 0), room);
    vec3 each = (1.0 - at * sign(way)) / max(abs(way), 1e-4);
    return min(each.x, min(each.y, each.z));
}

/// How much a shadow counts. Away from the patches of sun, the light has bounced around the room: there, distant things
/// cast no shadow, and neither do the walls.
float ShadowOf(float depth, float from, float direct, float walls) {
    float away = (from - depth) * ShadowDepth;
    return mix((1.0 - smoothstep(0.5, 2.0, away)) * (1.0 - smoothstep(walls - 0.1, walls, away)), 1.0, direct);
}

float Sun(vec3 place, vec3 n, vec2 turn) {
    const float WidestEdge = 0.2;
    const int Looks = 8;
    vec3 at;
    int map = FindInMaps(place, at);
    if (map == int(eye.w)) return 1.0;

    float reach = shadowReach[map];
    vec3 tilt = mat3(worldToShadow[map]) * n;
    // Just off the surface, or round things would shade themselves; no further, or feet would lose their shadows.
    float texel = reach / float(textureSize(shadowDepths, 0).y);  // metres
    at += tilt * (0.01 + texel);
    // How depth changes along the surface, so that a slanted one doesn't shade itself where the looks go far out.
    float scale = reach / ShadowDepth;
    vec2 slope = clamp(-tilt.xy / min(tilt.z, -1e-5) * scale * scale, vec2(-1.5), vec2(1.5));
    int room = RoomBefore(place, n);
    vec3 window = WindowAt(place, room);
    float direct = max(texture(windows, vec3(window.xy, WindowsOf(room))).r, window.z);
    float walls = ToWalls(place, room), deepest = 0.0, casters = 0.0;
    for (int i = 0; i < Looks; ++i) {
        vec2 way = Spiral(i, Looks, turn) * WidestEdge * 0.6 / reach;
        float depth = texture(shadowDepths, InPicture(at + vec3(way, 0), map).xy).r;
        float here = at.z + dot(way, slope);
        if (depth < here) {
            float share = ShadowOf(depth, here, direct, walls);
            deepest += depth * share;
            casters += share;
        }
    }
    if (casters < 0.01) return 1.0;
    // The sun is 2 degrees wide, so an edge softens with its distance from what casts it. An edge sharper than the map
    // can hold would show the map's texels.
    float away = (at.z - deepest / casters) * ShadowDepth;
    float edge = min(max(away * 0.035, max(0.02, 4.5 * texel)), WidestEdge) / reach;
    float lit = 0.0;
    for (int i = 0; i < Looks; ++i) {
        vec2 way = Spiral(i, Looks, turn);
        way *= inversesqrt(length(way)) * edge * 0.5;  // spread evenly over the sun's disc, or texels would show
        vec3 look = InPicture(at + vec3(way, dot(way, slope)), map);
        lit += mix(1.0, texture(shadows, look), ShadowOf(texture(shadowDepths, look.xy).r, look.z, direct, walls));
    }
    return lit / float(Looks);
}
#endif

void main() {
    ivec2 size = textureSize(depths, 0);
    ivec2 texel = ivec2(gl_FragCoord.xy);
    float depth = texelFetch(depths, texel, 0).r;
    if (depth >= 1.0) {
        shown = vec4(1, 1, 0, 0);
        return;
    }
    texel = clamp(texel, ivec2(1), size - 2);  // both neighbours are needed
    vec3 here = At(texel, size);
    vec3 across = Slope(texel, size, here, ivec2(1, 0)), up = Slope(texel, size, here, ivec2(0, 1));
    vec3 normal = normalize(cross(across, up));
    if (dot(normal, here) > 0.0) normal = -normal;
    // Sixteen turns in a 4 x 4 pattern, which the blur averages away: how far round, and how far out. They differ
    // widely within each row and column, or corners and edges would show stripes.
    vec2 turn = fract(mat2(4, 1, 9, 4) * vec2(texel & 3) / 16.0 + 1.0 / 32.0);
    vec3 facing = mat3(viewToWorld) * normal;
    shown = vec4(1, 1, Packed(here.z));
#ifdef CONTACTS
    shown.r = Openness(texel, size, here, normal, facing.y, turn);
#endif
#ifdef SOFT_SHADOWS
    shown.g = Sun((viewToWorld * vec4(here, 1)).xyz, facing, turn);
#endif
}
)";

// Runs once with side (1, 0) and once with (0, 1), each time into another picture than it reads.
// The weights 1, 2, 3, 4, 3, 2, 1 give each of the four turns in a row the same total of 4:
// offsets -3 and 1 make 1 + 3, and -2 and 2 make 2 + 2. Nearness that is 1 % off the expected
// slope halves a weight, and 10 % cuts it to a hundredth, so shade doesn't leak across edges.
// Nearness itself is passed on unblurred, because the second pass and SurfaceFragment need it to
// tell surfaces apart.
const std::string Shaders::BlurFragment = Head + ShadeTexels + R"(
in vec2 uv;
uniform sampler2D image;
uniform vec2 side;  // to the next texel: first along the rows, then along the columns
out vec4 shown;

/// How nearness grows from the texel before to this one, and on to the one after. At a crease, such as the corner of a
/// room, it lies between the slopes on either side. A jump to another surface doesn't, so it is clamped to them.
vec2 Growth(vec2 beyond, vec2 next, float here) {
    vec2 bends = Bends(beyond, next, here);
    vec2 way = vec2(here - next.x, next.y - here), there = vec2(next.x - beyond.x, beyond.y - next.y);
    vec2 own = vec2(bends.y < bends.x ? way.y : way.x);
    return clamp(way, min(own, there), max(own, there));
}

void main() {
    // The turns repeat every four texels, so an average of four has them all. Averaging twice leaves no pattern; the
    // weights below do both at once.
    const int Reach = 3, Looks = 2 * Reach + 1;
    ivec2 texel = ivec2(gl_FragCoord.xy), last = textureSize(image, 0) - 1;
    vec4 found[Looks];
    float near[Looks];
    for (int i = 0; i < Looks; ++i) {
        found[i] = texelFetch(image, clamp(texel + (i - Reach) * ivec2(side), ivec2(0), last), 0);
        near[i] = NearnessOf(found[i]);
    }
    float here = max(near[Reach], 1e-4);  // the sky's is 0
    // Folds of cloth may differ no more in depth than texels of a slanted floor do: only the slope tells them apart.
    vec2 growth = Growth(vec2(near[Reach - 2], near[Reach + 2]), vec2(near[Reach - 1], near[Reach + 1]), here);
    vec3 sum = vec3(0);
    for (int i = 0; i < Looks; ++i) {
        float way = float(i - Reach);
        float away = (near[i] - way * (i < Reach ? growth.x : growth.y)) / here - 1.0;
        sum += vec3(found[i].rg, 1) * ((float(Reach + 1) - abs(way)) / (0.0001 + away * away));
    }
    shown = vec4(sum.xy / sum.z, found[Reach].ba);
}
)";

// Looks in 24 directions, 15 degrees apart, at the full reach and at half of it, and keeps the
// strongest line; on a tie, the first one found stays. reach is in uv, so its x and y have to
// allow for the picture's shape, or lines would be wider one way. LineAt turns (0.2, 0.1, 0) with
// alpha 0.4 into (0.4, 0.2, 0) with alpha 0.4: full brightness, premultiplied. Empty texels fail
// its test, so it never divides by zero. The last factor removes the line within shapes, so it
// only surrounds them.
const std::string Shaders::OutlineFragment = Head + R"(
in vec2 uv;
uniform lowp sampler2D image;
uniform vec2 reach;
out vec4 shown;

// Black draws no line and keeps lines away: it marks hands, and the hidden parts of things. Where it blends with a
// line's colour the picture is dark, but lines are always bright, so their colour can be restored.
vec4 LineAt(vec2 at) {
    vec4 found = texture(image, at);
    float brightest = max(found.r, max(found.g, found.b));
    return brightest > 0.3 * found.a ? vec4(found.rgb / brightest, 1) * found.a : vec4(0);
}

void main() {
    vec4 line = vec4(0);
    for (int i = 0; i < 24; ++i) {
        float angle = float(i) * 0.2617994;
        vec2 way = vec2(cos(angle), sin(angle)) * reach;
        vec4 outer = LineAt(uv + way);
        vec4 inner = LineAt(uv + way * 0.5);
        if (outer.a > line.a) line = outer;
        if (inner.a > line.a) line = inner;
    }
    shown = line * (1.0 - texture(image, uv).a);
}
)";

// A light of all ones and a lens of (1, 0, 0, 0) leave the picture as it is. Blur takes 20 looks
// on a widening spiral; the root spreads them evenly over the disc, and dividing by aspect keeps
// it round. If hands cover all of them, the 0.01 prevents a division by zero, and the sharp colour
// fills in. Colour fringes call Look three times, so with blur they triple its cost. Contrast
// turns around 0.5: at 1.2, 0.75 becomes 0.8, but hands keep theirs. The vignette takes lens.y off
// in the corners and a quarter of that at the middle of each side.
const std::string Shaders::LookFragment = Head + R"(
in vec2 uv;
uniform lowp sampler2D image;
uniform vec4 light;    // filter and exposure in one; w: saturation
uniform vec4 lens;     // contrast, vignette, chromatic aberration, blur
uniform float aspect;  // width / height
out vec4 shown;

#ifdef HANDS_APART
uniform lowp sampler2D hands;
float HandsAt(vec2 at) { return texture(hands, at).a; }
#else
float HandsAt(vec2 at) { return 0.0; }
#endif

vec3 Look(vec2 at) {
    vec3 sharp = texture(image, at).rgb;
    if (lens.w <= 0.0) return sharp;
    const int Looks = 20;
    vec4 sum = vec4(0);
    for (int i = 0; i < Looks; ++i) {
        float angle = float(i) * 2.3999632;
        vec2 near = at + vec2(cos(angle) / aspect, sin(angle)) * sqrt((float(i) + 0.5) / float(Looks)) * lens.w;
        sum += vec4(texture(image, near).rgb, 1) * step(HandsAt(near), 0.0);  // not even the soft edges of hands
    }
    return mix(sum.rgb / max(sum.a, 0.01), sharp, HandsAt(at));
}

void main() {
    vec2 away = uv - 0.5;
    float edge = dot(away, away) * 2.0;  // 1 in the corners
    vec3 colour = Look(uv);
    if (lens.z > 0.0) {
        vec2 apart = away * edge * lens.z * 0.02;
        colour.r = Look(uv + apart).r;
        colour.b = Look(uv - apart).b;
    }
    colour *= light.rgb;
    colour = mix(vec3(dot(colour, vec3(0.2126, 0.7152, 0.0722))), colour, light.w);
    colour = (colour - 0.5) * mix(lens.x, 1.0, HandsAt(uv)) + 0.5;
    shown = vec4(colour * (1.0 - lens.y * edge * edge), 1);
}
)";

}  // namespace Engine
