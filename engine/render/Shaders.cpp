#include "engine/render/Shaders.h"

namespace Engine {
namespace {

const std::string Head = R"(#version 300 es
precision highp float;
precision highp int;
precision highp sampler2D;  // depths and bones; phones halve them otherwise
precision highp sampler2DShadow;
)";

/// The same in every program that looks at the world; FrameBlock.h is its other half.
const std::string Frame = R"(
layout(std140) uniform Frame {
    mat4 worldToContacts;  // to the clip space of the picture in which they were found
    mat4 worldToShadow[4];  // to 0..1 of each map, the nearest first
    vec4 shadowReach;   // metres across each map
    vec4 eye;           // w: shadow maps
    vec4 toSun;         // w: share of the sun away from the patches
    vec4 sun;           // w: 0 no shadows, 1 hard, 2 soft
    vec4 skyUp;         // w: exposure
    vec4 skyDown;       // w: rim
    vec4 window;        // w: ambient factor outdoors
    vec4 occlusionTint; // w: x of the window wall
    vec4 fog;           // w: density
    vec4 counts;        // x: lamps, y: panes
    vec4 panes[12];     // z and y from, z and y to
    vec4 lampPlaces[12];   // w: 1 / range squared
    vec4 lampColours[12];
};
)";

const std::string ToScreen = R"(
vec3 Srgb(vec3 x) {
    return mix(x * 12.92, 1.055 * pow(max(x, vec3(0.0031308)), vec3(1.0 / 2.4)) - 0.055, step(0.0031308, x));
}
)";

/// Points before the eye, from the depth picture.
const std::string FromDepth = R"(
uniform vec4 unproject;
float Distance(float depth) { return unproject.w / (depth * 2.0 - 1.0 - unproject.z); }
vec3 PlaceOf(vec2 at, float depth) {
    float z = Distance(depth);
    return vec3((at * 2.0 - 1.0) * unproject.xy * z, z);
}
)";

}  // namespace

const std::string Shaders::WorldVertex = Head + Frame + R"(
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
layout(location = 11) in uvec4 look;  // tint, emission, flat and fog, bones
layout(location = 12) in vec4 picture;

uniform mat4 toClip;
uniform bool skinned;
uniform sampler2D bones;

out vec3 place;
out vec3 facing;
out vec4 albedo;  // a: baked occlusion
out vec2 uv;
flat out vec4 tint;
flat out vec4 emission;
flat out vec2 flatAndFog;

vec4 Rgba(uint bits) {
    return vec4(bits & 255u, bits >> 8 & 255u, bits >> 16 & 255u, bits >> 24) / 255.0;
}
vec3 Linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }
vec4 LinearRgba(uint bits) {
    vec4 c = Rgba(bits);
    return vec4(Linear(c.rgb), c.a);
}

vec4 BoneRow(int joint, int row) {
    int at = int(look.w) + joint * 3 + row;
    return texelFetch(bones, ivec2(at & 1023, at >> 10), 0);
}
vec4 PoseRow(int row) {
    return BoneRow(int(joints.x), row) * weights.x + BoneRow(int(joints.y), row) * weights.y +
           BoneRow(int(joints.z), row) * weights.z + BoneRow(int(joints.w), row) * weights.w;
}

void main() {
    vec4 at = vec4(position, 1);
    vec3 n = normal.xyz;
    if (skinned) {
        vec4 x = PoseRow(0), y = PoseRow(1), z = PoseRow(2);
        at.xyz = vec3(dot(x, at), dot(y, at), dot(z, at));
        n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
    }
    place = vec3(dot(rowX, at), dot(rowY, at), dot(rowZ, at));
    // Cofactors keep normals upright on stretched things, and turn them over on mirrored ones.
    facing = vec3(dot(cross(rowY.xyz, rowZ.xyz), n), dot(cross(rowZ.xyz, rowX.xyz), n),
                  dot(cross(rowX.xyz, rowY.xyz), n));
    albedo = colour;
    int s = int(slot);
    if (s > 0) albedo.rgb *= LinearRgba(slots[s - 1]).rgb * 2.0;
    // What isn't printed on lies far outside; moved and scaled, that could be another icon of the same sheet.
    uv = pictureAt.x < -5.0 ? pictureAt : pictureAt * picture.zw + picture.xy;
    tint = LinearRgba(look.x);
    emission = LinearRgba(look.y);
    flatAndFog = vec2(float(look.z & 255u) / 255.0, (look.z & 256u) == 0u ? 1.0 : 0.0);
    gl_Position = toClip * vec4(place, 1);
}
)";

const std::string Shaders::SurfaceFragment = Head + Frame + ToScreen + R"(
const int Glow = 2, Glass = 3, Halo = 4;

in vec3 place;
in vec3 facing;
in vec4 albedo;
in vec2 uv;
flat in vec4 tint;
flat in vec4 emission;
flat in vec2 flatAndFog;

uniform int shading;
uniform lowp sampler2D image;
uniform sampler2DShadow shadows;
uniform sampler2D depths;        // the same picture, to be read instead of compared
uniform lowp sampler2D contacts;

out vec4 shown;

/// Back along the sun's ray to the window wall: inside a pane the sun comes through.
float Cookie() {
    float away = place.x - occlusionTint.w;
    if (counts.y < 0.5 || away < -0.02) return 1.0;
    vec2 at = place.zy - toSun.zy * (away / toSun.x);
    float lit = 0.0;
    for (int i = 0; i < int(counts.y); ++i) {
        vec2 edge = smoothstep(panes[i].xy - 0.035, panes[i].xy + 0.035, at) *
                    smoothstep(panes[i].zw + 0.035, panes[i].zw - 0.035, at);
        lit += edge.x * edge.y;
    }
    return mix(toSun.w, 1.0, min(lit, 1.0));
}

const float ShadowDepth = 60.0;  // metres
const float WidestEdge = 0.35;

/// The maps lie beside each other in one picture.
vec3 InPicture(vec3 at, int map) { return vec3((at.x + float(map)) / eye.w, at.yz); }

float SunReaches(vec3 n) {
    if (sun.w <= 0.0) return 1.0;
    int map = 0;
    vec3 at = vec3(-1);
    for (; map < int(eye.w); ++map) {
        // The offset along the normal keeps round things from shading themselves.
        at = (worldToShadow[map] * vec4(place + n * 0.02, 1)).xyz;
        if (all(lessThan(abs(at - 0.5), vec3(0.48)))) break;
    }
    if (map == int(eye.w)) return 1.0;
    if (sun.w < 2.0) return texture(shadows, InPicture(at, map));

    float reach = shadowReach[map];
    // How depth changes along this surface: a slanted one would shade itself under a wide look around.
    vec3 tilt = mat3(worldToShadow[map]) * n;
    float scale = reach / ShadowDepth;
    vec2 slope = clamp(-tilt.xy / min(tilt.z, -1e-5) * scale * scale, vec2(-1.5), vec2(1.5));
    float deepest = 0.0, casters = 0.0;
    for (int i = 0; i < 9; ++i) {
        vec2 way = vec2(i % 3 - 1, i / 3 - 1) * WidestEdge * 0.5 / reach;
        float depth = texture(depths, InPicture(at + vec3(way, 0), map).xy).r;
        if (depth < at.z + dot(way, slope)) {
            deepest += depth;
            casters += 1.0;
        }
    }
    if (casters < 0.5) return 1.0;
    // The sun is 3.5 degrees wide, so an edge softens with its distance from what casts it.
    float edge = clamp((at.z - deepest / casters) * ShadowDepth * 0.061, WidestEdge * 0.08, WidestEdge) / reach;
    float stride = edge / 4.0;
    // Where looks are further apart than texels, a shift that differs from pixel to pixel hides the steps.
    float shift = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
    shift *= smoothstep(1.0, 3.0, stride * float(textureSize(shadows, 0).y));
    float lit = 0.0;
    for (int i = 0; i < 16; ++i) {
        vec2 way = (vec2(i & 3, i >> 2) - 1.5 + shift) * stride;
        lit += texture(shadows, InPicture(at + vec3(way, dot(way, slope)), map));
    }
    return lit / 16.0;
}

vec3 Ambient(vec3 n) {
    vec3 light = mix(skyDown.rgb, skyUp.rgb, 0.5 + 0.5 * n.y) + window.rgb * max(0.0, -n.x);
    for (int i = 0; i < int(counts.x); ++i) {
        vec3 way = lampPlaces[i].xyz - place;
        float squared = dot(way, way);
        float share = (0.5 + 0.5 * dot(n, way) * inversesqrt(max(squared, 1e-6))) / (1.0 + squared * lampPlaces[i].w);
        light += lampColours[i].rgb * share * share;
    }
    return light;
}

/// A soft shoulder keeps bright cloth from burning out.
vec3 Tone(vec3 light) {
    vec3 x = light * skyUp.w;
    vec3 soft = 0.55 + 0.45 * (1.0 - exp(-(x - 0.55) / 0.45));
    return Srgb(mix(x, soft, step(0.55, x)));
}

void main() {
    vec4 picture = texture(image, uv);
    vec3 own = mix(albedo.rgb, picture.rgb, picture.a) * tint.rgb;
    vec3 toEye = eye.xyz - place;
    float distance = length(toEye);
    float clear = exp(-fog.w * max(distance - 2.0, 0.0) * flatAndFog.y);

    if (shading == Halo) {
        // Light adds up before the eye's curve, which is steep in the dark and flat where it is bright already.
        vec3 more = min(own * clear * tint.a * 2.4, 1.0);
        shown = vec4(more, (more.r + more.g + more.b) / 3.0);
        return;
    }
    vec3 light = own;
    if (shading != Glow) {
        vec3 n = normalize(gl_FrontFacing ? facing : -facing);
        // Both tell of the same folds and boards: the darker one counts, not their product.
        vec4 then = worldToContacts * vec4(place, 1);
        float open = min(albedo.a, texture(contacts, then.xy / then.w * 0.5 + 0.5).r);
        vec3 ambient = Ambient(n) * mix(occlusionTint.rgb, vec3(1), open);
        if (counts.y > 0.5 && place.x < occlusionTint.w - 0.02) ambient *= window.w;
        float edge = 1.0 - abs(dot(n, toEye / distance));
        edge *= edge;
        float facingSun = max(0.0, dot(n, toSun.xyz));
        light = ambient * (own + skyDown.w * edge * edge);
        if (facingSun > 0.0) light += own * sun.rgb * facingSun * SunReaches(n) * Cookie();
    }
    light = mix(light, tint.rgb, flatAndFog.x) + emission.rgb * emission.a;
    float solid = shading == Glass ? tint.a * 0.25 : tint.a;
    shown = vec4(Tone(mix(fog.rgb, light, clear)) * solid, solid);
}
)";

const std::string Shaders::DepthFragment = Head + "void main() {}\n";

const std::string Shaders::SilhouetteFragment = Head + ToScreen + R"(
flat in vec4 tint;
out vec4 shown;
void main() { shown = vec4(Srgb(tint.rgb), 1); }
)";

const std::string Shaders::ScreenVertex = Head + R"(
out vec2 uv;
void main() {
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 0, 1);
}
)";

const std::string Shaders::OcclusionFragment = Head + FromDepth + R"(
in vec2 uv;
uniform sampler2D depths;
out vec4 shown;

const float Reach = 0.65;  // metres
const int Looks = 14;

/// The depths have twice the resolution.
vec3 At(ivec2 texel, ivec2 size) {
    texel = clamp(texel, ivec2(0), size - 1) * 2;
    return PlaceOf((vec2(texel) + 0.5) / vec2(textureSize(depths, 0)), texelFetch(depths, texel, 0).r);
}
/// Of two neighbours, the one on the same surface.
vec3 Slope(vec3 before, vec3 here, vec3 after) {
    return abs(after.z - here.z) < abs(here.z - before.z) ? after - here : here - before;
}

void main() {
    ivec2 size = textureSize(depths, 0) / 2;
    ivec2 texel = ivec2(gl_FragCoord.xy);
    float depth = texelFetch(depths, texel * 2, 0).r;
    if (depth >= 1.0) {
        shown = vec4(1);
        return;
    }
    texel = clamp(texel, ivec2(1), size - 2);  // both neighbours are needed
    vec3 here = At(texel, size);
    vec3 across = Slope(At(texel - ivec2(1, 0), size), here, At(texel + ivec2(1, 0), size));
    vec3 up = Slope(At(texel - ivec2(0, 1), size), here, At(texel + ivec2(0, 1), size));
    vec3 normal = normalize(cross(across, up));
    if (dot(normal, here) > 0.0) normal = -normal;

    // Sixteen turns in a 4 x 4 pattern, which the blur averages away.
    float turn = fract(float((texel.x & 3) * 4 + (texel.y & 3)) * 0.4375 + 0.031);
    vec2 reach = Reach / (unproject.xy * here.z) * 0.5 * vec2(size);
    float blocked = 0.0;
    for (int i = 0; i < Looks; ++i) {
        float share = (float(i) + turn) / float(Looks);
        float angle = (float(i) * 0.618034 + turn) * 6.2831853;
        vec3 way = At(texel + ivec2(vec2(cos(angle), sin(angle)) * reach * share), size) - here;
        float squared = dot(way, way);
        // How high it stands over this surface; a point of the surface itself counts nothing, however slanted.
        float height = dot(way, normal) * inversesqrt(squared + 1e-4) - 0.06;
        blocked += max(height, 0.0) * max(0.0, 1.0 - squared / (Reach * Reach));
    }
    shown = vec4(clamp(1.0 - blocked * 3.6 / float(Looks), 0.0, 1.0));
}
)";

const std::string Shaders::BlurFragment = Head + FromDepth + R"(
in vec2 uv;
uniform lowp sampler2D image;
uniform sampler2D depths;
out vec4 shown;

void main() {
    ivec2 texel = ivec2(gl_FragCoord.xy);
    ivec2 last = textureSize(image, 0) - 1;
    float here = Distance(texelFetch(depths, texel * 2, 0).r);
    float sum = 0.0, weights = 0.0;
    for (int y = -2; y < 2; ++y) {
        for (int x = -2; x < 2; ++x) {
            ivec2 at = clamp(texel + ivec2(x, y), ivec2(0), last);
            float there = Distance(texelFetch(depths, at * 2, 0).r);
            float weight = abs(there - here) < 0.04 * here + 0.02 ? 1.0 : 0.001;
            sum += texelFetch(image, at, 0).r * weight;
            weights += weight;
        }
    }
    shown = vec4(sum / weights);
}
)";

const std::string Shaders::OutlineFragment = Head + R"(
in vec2 uv;
uniform lowp sampler2D image;
uniform vec2 reach;
out vec4 shown;

void main() {
    vec4 line = vec4(0);
    for (int i = 0; i < 24; ++i) {
        float angle = float(i) * 0.2617994;
        vec2 way = vec2(cos(angle), sin(angle)) * reach;
        vec4 outer = texture(image, uv + way);
        vec4 inner = texture(image, uv + way * 0.5);
        if (outer.a > line.a) line = outer;
        if (inner.a > line.a) line = inner;
    }
    shown = line * (1.0 - texture(image, uv).a);
}
)";

const std::string Shaders::CopyFragment = Head + R"(
in vec2 uv;
uniform lowp sampler2D image;
out vec4 shown;
void main() { shown = vec4(texture(image, uv).rgb, 1); }
)";

}  // namespace Engine
