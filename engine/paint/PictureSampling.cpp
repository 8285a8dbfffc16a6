/*
 * Reads a picture at a fractional place by blending four pixels, and shrinks a picture beforehand
 * so that this blend suffices. Colour is multiplied by alpha before blending, so transparent
 * pixels don't tint their neighbours.
 */
#include "engine/paint/PictureSampling.h"

#include <algorithm>

#include "engine/render/Texture.h"

namespace Engine {
namespace {

Vec4 Pixel(const Texture& picture, int x, int y) {
    if (x < 0 || y < 0 || x >= picture.Width() || y >= picture.Height()) return Vec4(0);
    const auto* p = &picture.Pixels()[std::size_t{4} * (y * picture.Width() + x)];
    const float alpha = static_cast<float>(p[3]) / 255;
    return {Vec3(p[0], p[1], p[2]) * (alpha / 255), alpha};
}

}  // namespace

Vec4 SamplePicture(const Texture& picture, Vec2 at) {
    // Pixel centres lie at halves: 0.5 across a width of 4 gives 1.5, an even blend of pixels 1
    // and 2.
    const Vec2 place = at * Vec2(picture.Width(), picture.Height()) - 0.5f;
    const Vec2 first = glm::floor(place), part = place - first;
    const int x = static_cast<int>(first.x), y = static_cast<int>(first.y);
    return glm::mix(glm::mix(Pixel(picture, x, y), Pixel(picture, x + 1, y), part.x),
                    glm::mix(Pixel(picture, x, y + 1), Pixel(picture, x + 1, y + 1), part.x), part.y);
}

std::shared_ptr<const Texture> ShrinkPicture(std::shared_ptr<const Texture> picture, float width) {
    while (static_cast<float>(picture->Width()) > width * 2 && std::min(picture->Width(), picture->Height()) > 1)
        picture = picture->Half();
    return picture;
}

}  // namespace Engine
