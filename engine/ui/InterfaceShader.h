/*
 * Holds the two shaders that draw every kind of interface shape, so that boxes, letters, icons,
 * pictures, rings and wedges can follow each other in one draw call. The vertex shader spans a
 * rectangle for each instance and hands its numbers on unchanged; the fragment shader picks a
 * function by kind and works out colour and coverage for each pixel. Results have their colour
 * multiplied by alpha, which the blending in Interface.cpp relies on. Locations, the number of
 * canvases and the meaning of the numbers must stay in step with the C++ side.
 */
#pragma once

namespace Engine {

inline constexpr const char* InterfaceVertexShader = R"(#version 300 es
precision highp float;
layout(location = 0) in vec4 axes;
layout(location = 1) in vec4 place;    // centre, half size
layout(location = 2) in vec4 uv;
layout(location = 3) in vec4 numbers;  // corner radius, border, edge, softness
layout(location = 4) in vec4 more;     // how far down the shadow falls, kind, canvas
layout(location = 5) in vec4 clip;
layout(location = 6) in vec4 fill;
layout(location = 7) in vec4 border;
layout(location = 8) in vec4 edge;
layout(location = 9) in vec4 shadow;
uniform mat4 canvases[16];
out vec2 local;
out vec2 position;
out vec2 uvHere;
flat out vec2 halfSize;
flat out vec4 shape;
flat out vec4 rest;
flat out vec4 limits;
flat out vec4 ring;
flat out vec4 fillColour;
flat out vec4 borderColour;
flat out vec4 edgeColour;
flat out vec4 shadowColour;
void main() {
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
    // Boxes, rings and wedges need room for soft rims and shadows; letters and pictures don't.
    bool soft = more.y < 0.5 || more.y > 3.5;
    float room = soft ? 1.0 + (shadow.a > 0.0 ? numbers.w * 1.4 + abs(more.x) : 0.0) : 0.0;
    local = (corner * 2.0 - 1.0) * (place.zw + room);
    position = place.xy + axes.xy * local.x + axes.zw * local.y;
    uvHere = mix(uv.xy, uv.zw, corner);
    halfSize = place.zw;
    shape = numbers;
    rest = more;
    limits = clip;
    ring = uv;
    fillColour = fill;
    borderColour = border;
    edgeColour = edge;
    shadowColour = shadow;
    gl_Position = canvases[int(more.z)] * vec4(position, 0.0, 1.0);
}
)";

// Distance is negative inside a shape, and Cover turns it into a rim one pixel wide: 0 gives half
// coverage, half a pixel further in gives full. The derivatives are taken before the discard and
// the branches, as they are undefined after control flow that differs between neighbouring pixels.
// Turn runs clockwise from the top, with y downwards: (0, -1) is 0 and (1, 0) is 0.25. A ring that
// isn't full gets round ends, by the distance to the nearer end point. A wedge moves each side in
// by half the gap, which keeps the gap equally wide at all radii.
inline constexpr const char* InterfaceFragmentShader = R"(#version 300 es
precision highp float;
in vec2 local;
in vec2 position;
in vec2 uvHere;
flat in vec2 halfSize;
flat in vec4 shape;
flat in vec4 rest;
flat in vec4 limits;
flat in vec4 ring;
flat in vec4 fillColour;
flat in vec4 borderColour;
flat in vec4 edgeColour;
flat in vec4 shadowColour;
uniform sampler2D letters;
uniform sampler2D icons;
uniform sampler2D image;
out vec4 result;

float Distance(vec2 point, float radius) {
    vec2 q = abs(point) - halfSize + radius;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - radius;
}
float Cover(float outside, float pixel) { return clamp(0.5 - outside / pixel, 0.0, 1.0); }
vec4 Premultiplied(vec4 colour) { return vec4(colour.rgb * colour.a, colour.a); }
vec4 Over(vec4 above, vec4 below) { return above + below * (1.0 - above.a); }
float Turn(vec2 point) { return fract(atan(point.x, -point.y) / 6.2831853 + 1.0); }

// Textures are read as linear light, for the world; the interface mixes colours as designers write them.
vec4 AsWritten(vec4 light) {
    vec3 bright = 1.055 * pow(max(light.rgb, 0.0031308), vec3(1.0 / 2.4)) - 0.055;
    return vec4(mix(light.rgb * 12.92, bright, step(0.0031308, light.rgb)), light.a);
}

vec4 Box(float pixel) {
    float outside = Distance(local, shape.x);
    float cover = Cover(outside, pixel);
    vec4 colour = Premultiplied(fillColour);
    if (shape.y > 0.0) {
        float rim = 1.0 - Cover(outside + shape.y, pixel);
        colour = Over(Premultiplied(borderColour) * rim, colour);
    }
    if (shape.z != 0.0) {
        float below = 1.0 - Cover(Distance(local + vec2(0.0, shape.z), shape.x), pixel);
        colour = Over(Premultiplied(edgeColour) * below, colour);
    }
    colour *= cover;
    if (shadowColour.a > 0.0) {
        float sigma = max(shape.w * 0.5, 0.3 * pixel);
        float depth = Distance(local - vec2(0.0, rest.x), max(shape.x, min(sigma, min(halfSize.x, halfSize.y))));
        // Close to a blurred rectangle. It is only drawn around the box, so that a see-through box stays clear.
        float fall = 1.0 / (1.0 + exp(1.702 * depth / sigma));
        colour += Premultiplied(shadowColour) * fall * (1.0 - cover);
    }
    return colour;
}

vec4 Ring(float pixel) {
    float away = abs(length(local) - ring.x) - ring.y;
    float turn = Turn(local);
    if (ring.w < 1.0 && (turn < ring.z || turn > ring.w)) {
        vec2 a = vec2(sin(ring.z * 6.2831853), -cos(ring.z * 6.2831853)) * ring.x;
        vec2 b = vec2(sin(ring.w * 6.2831853), -cos(ring.w * 6.2831853)) * ring.x;
        away = min(distance(local, a), distance(local, b)) - ring.y;
    }
    return Premultiplied(fillColour) * Cover(away, pixel);
}

vec4 Wedge(float pixel) {
    float middle = (ring.z + ring.w) * 3.14159265;
    float spread = (ring.w - ring.z) * 3.14159265;
    vec2 ahead = vec2(sin(middle), -cos(middle));
    // Both sides are alike, so one is enough.
    vec2 place = vec2(dot(local, ahead), abs(dot(local, vec2(-ahead.y, ahead.x))));
    float side = place.y * cos(spread) - place.x * sin(spread) + shape.y * 0.5;
    vec2 outside = vec2(abs(length(local) - ring.x) - ring.y, side) + shape.x;
    float away = length(max(outside, 0.0)) + min(max(outside.x, outside.y), 0.0) - shape.x;
    return Premultiplied(fillColour) * Cover(away, pixel);
}

vec4 Icon(vec2 right, vec2 down) {
    // A little sharper than the usual filtering.
    return textureGrad(icons, uvHere, right * 0.66, down * 0.66) * vec4(fillColour.rgb, 1.0) * fillColour.a;
}
vec4 Photo(vec2 right, vec2 down) {
    // Textures repeat, as the world needs them to, but the opposite edge mustn't show here. A texel of the coarser
    // of the two mipmap levels that are mixed is up to two pixels wide.
    vec2 edge = clamp(abs(right) + abs(down), 0.5 / vec2(textureSize(image, 0)), vec2(0.5));
    vec2 place = clamp(uvHere, edge, 1.0 - edge);
    return Premultiplied(AsWritten(textureGrad(image, place, right, down)) * fillColour);
}

void main() {
    float pixel = max(length(dFdx(local)), length(dFdy(local)));
    vec2 right = dFdx(uvHere);
    vec2 down = dFdy(uvHere);
    if (any(lessThan(position, limits.xy)) || any(greaterThan(position, limits.zw))) discard;

    int kind = int(rest.y + 0.5);
    if (kind == 0) result = Box(pixel);
    else if (kind == 1) result = Premultiplied(fillColour) * textureLod(letters, uvHere, 0.0).r;
    else if (kind == 2) result = Icon(right, down);
    else if (kind == 3) result = Photo(right, down) * Cover(Distance(local, shape.x), pixel);
    else if (kind == 4) result = Ring(pixel);
    else result = Wedge(pixel);
}
)";

}  // namespace Engine
