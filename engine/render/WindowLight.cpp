/*
 * Paints each new set of window panes into one layer of an array texture and hands out the layer's
 * number. Find first compares with the walls it has kept, and otherwise overwrites the layers in
 * turn. Draw fills a layer together with its wall's toPicture, which turns metres on the wall into
 * places in that layer.
 */
#include "engine/render/WindowLight.h"

#include <algorithm>
#include <cstdint>

namespace Engine {
namespace {

constexpr int Width = 512, Height = 128;
constexpr float Edge = 0.035f;      // metres on either side
constexpr float Margin = 4 * Edge;  // dark all around, so that everything beyond is dark too

}  // namespace

WindowLight::WindowLight() : pictures(MakeName(glGenTextures)) {
    Bind();
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, 1, GL_R8, Width, Height, Most);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    // Layer 0 is dark and stands for an empty list, so Find returns 0 for a room without panes
    // until that layer is reused.
    Draw(drawn++);  // no windows at all
}

void WindowLight::Bind() const { BindTexture(WindowsUnit, pictures, GL_TEXTURE_2D_ARRAY); }

int WindowLight::Find(const Panes& panes) {
    const int known = std::min(drawn, Most);
    for (int i = 0; i < known; ++i) {
        if (walls[i].panes == panes) return i;
    }
    // With 8 layers, the first new walls get 1 to 7 and the next one 0 again. A number is
    // therefore good only until its layer comes round.
    const int number = drawn++ % Most;  // in place of the oldest
    walls[number].panes = panes;
    Draw(number);
    return number;
}

void WindowLight::Draw(int number) {
    auto& [panes, toPicture] = walls[number];
    Vec2 least(0), most(0);
    if (!panes.empty()) least = panes[0].min, most = panes[0].max;
    for (const auto& pane : panes) {
        least = glm::min(least, pane.min);
        most = glm::max(most, pane.max);
    }
    // The margin also keeps the size above zero when there are no panes, so the division below
    // holds.
    least -= Margin;
    most += Margin;
    const Vec2 factor = 1.0f / (most - least);
    // A pane from 0 to 1 m is widened to -0.14 to 1.14, which gives a factor of 0.78 and an offset
    // of 0.11.
    toPicture = Vec4(factor, -least * factor);

    std::vector<std::uint8_t> light(std::size_t{Width} * Height);
    for (std::size_t i = 0; i < light.size(); ++i) {
        const Vec2 share((static_cast<float>(i % Width) + 0.5f) / Width,
                         (static_cast<float>(i / Width) + 0.5f) / Height);
        const Vec2 at = glm::mix(least, most, share);
        float lit = 0;
        for (const auto& [from, to] : panes) {
            const Vec2 inside =
                glm::smoothstep(from - Edge, from + Edge, at) * (1.0f - glm::smoothstep(to - Edge, to + Edge, at));
            // Each of two touching panes gives 0.5 on their common edge, so the sum is 1 and no
            // seam shows.
            lit += inside.x * inside.y;
        }
        light[i] = static_cast<std::uint8_t>(Clamp01(lit) * 255);
    }
    Bind();
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, number, Width, Height, 1, GL_RED, GL_UNSIGNED_BYTE, light.data());
}

}  // namespace Engine
