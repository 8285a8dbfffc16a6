#include "engine/render/WindowLight.h"

#include <cstdint>

namespace Engine {
namespace {

constexpr int Width = 512, Height = 128;
constexpr float Edge = 0.035f;      // metres on either side
constexpr float Margin = 4 * Edge;  // dark all around, which is what lies beyond, too

}  // namespace

WindowLight::WindowLight() : picture(MakeName(glGenTextures)) {
    glBindTexture(GL_TEXTURE_2D, picture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, Width, Height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

void WindowLight::Show(const std::vector<SunPane>& newPanes) {
    if (panes == newPanes) return;
    panes = newPanes;
    if (panes.empty()) return;
    Vec2 least(panes[0].min.z, panes[0].min.y), most = least;
    for (const auto& pane : panes) {
        least = glm::min(least, Vec2(pane.min.z, pane.min.y));
        most = glm::max(most, Vec2(pane.max.z, pane.max.y));
    }
    least -= Margin;
    most += Margin;
    const Vec2 factor = 1.0f / (most - least), offset = -least * factor;
    fromWall = Vec4(factor, offset);

    std::vector<std::uint8_t> light(std::size_t{Width} * Height);
    for (std::size_t i = 0; i < light.size(); ++i) {
        const Vec2 share((static_cast<float>(i % Width) + 0.5f) / Width,
                         (static_cast<float>(i / Width) + 0.5f) / Height);
        const Vec2 at = glm::mix(least, most, share);
        float lit = 0;
        for (const auto& pane : panes) {
            const Vec2 from(pane.min.z, pane.min.y), to(pane.max.z, pane.max.y);
            const Vec2 inside =
                glm::smoothstep(from - Edge, from + Edge, at) * (1.0f - glm::smoothstep(to - Edge, to + Edge, at));
            lit += inside.x * inside.y;
        }
        light[i] = static_cast<std::uint8_t>(Clamp01(lit) * 255);
    }
    glBindTexture(GL_TEXTURE_2D, picture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, Width, Height, GL_RED, GL_UNSIGNED_BYTE, light.data());
}

}  // namespace Engine
