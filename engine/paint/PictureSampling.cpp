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

std::shared_ptr<const Texture> Half(const Texture& picture) {
    auto half = std::make_shared<Texture>(picture.Width() / 2, picture.Height() / 2);
    auto* to = half->Pixels().data();
    for (int y = 0; y < half->Height(); ++y) {
        for (int x = 0; x < half->Width(); ++x, to += 4) {
            const Vec4 sum = Pixel(picture, 2 * x, 2 * y) + Pixel(picture, 2 * x + 1, 2 * y) +
                             Pixel(picture, 2 * x, 2 * y + 1) + Pixel(picture, 2 * x + 1, 2 * y + 1);
            const float strength = sum.a > 0 ? 255 / sum.a : 0;
            for (int i = 0; i < 3; ++i) to[i] = static_cast<std::uint8_t>(std::min(sum[i] * strength + 0.5f, 255.0f));
            to[3] = static_cast<std::uint8_t>(sum.a * 255 / 4 + 0.5f);
        }
    }
    return half;
}

}  // namespace

Vec4 SamplePicture(const Texture& picture, Vec2 at) {
    const Vec2 place = at * Vec2(picture.Width(), picture.Height()) - 0.5f;
    const Vec2 first = glm::floor(place), part = place - first;
    const int x = static_cast<int>(first.x), y = static_cast<int>(first.y);
    return glm::mix(glm::mix(Pixel(picture, x, y), Pixel(picture, x + 1, y), part.x),
                    glm::mix(Pixel(picture, x, y + 1), Pixel(picture, x + 1, y + 1), part.x), part.y);
}

std::shared_ptr<const Texture> ShrinkPicture(std::shared_ptr<const Texture> picture, float width) {
    while (static_cast<float>(picture->Width()) > width * 2 && std::min(picture->Width(), picture->Height()) > 1)
        picture = Half(*picture);
    return picture;
}

}  // namespace Engine
