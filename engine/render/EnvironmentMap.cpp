/*
 * Keeps one cube map on the graphics chip filled with the picture of the probe nearest to the eye,
 * or with the plain day if there are no probes. Show compares the shared picture with the last one
 * it sent, so staying near one probe costs no upload.
 */
#include "engine/render/EnvironmentMap.h"

#include <algorithm>

#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

EnvironmentMap::EnvironmentMap() : picture(MakeName(glGenTextures)) {
    Bind();
    glTexStorage2D(GL_TEXTURE_CUBE_MAP, ReflectionProbe::Levels, GL_R11F_G11F_B10F, ReflectionProbe::Size,
                   ReflectionProbe::Size);
    glTexParameteri(GL_TEXTURE_CUBE_MAP, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_CUBE_MAP, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
}

void EnvironmentMap::Bind() const { BindTexture(EnvironmentMapUnit, picture, GL_TEXTURE_CUBE_MAP); }

void EnvironmentMap::Show(Vec3 eye) {
    const auto& probes = RenderWorld::Get().probes;
    const auto nearest = std::ranges::min_element(
        probes, {}, [eye](const auto* probe) { return glm::distance(eye, probe->Owner().Position()); });
    const auto& seen = nearest == probes.end() ? ReflectionProbe::PlainDay() : (*nearest)->Seen();
    if (shown == seen) return;
    shown = seen;
    Bind();
    const Vec3* pixels = shown->data();
    // The pixels lie level by level, the largest first, with six sides in OpenGL's order within
    // each.
    for (int level = 0, size = ReflectionProbe::Size; level < ReflectionProbe::Levels; ++level, size /= 2) {
        for (GLenum side = 0; side < 6; ++side, pixels += size * size) {
            glTexSubImage2D(GL_TEXTURE_CUBE_MAP_POSITIVE_X + side, level, 0, 0, size, size, GL_RGB, GL_FLOAT, pixels);
        }
    }
}

}  // namespace Engine
