/*
 * Gathers the bone matrices of animators into one float texture, three texels for each bone. Clear
 * starts a new round, PoseOf appends an animator's bones once and returns where they begin, and
 * Upload sends everything, so a pose first asked for after that isn't in the texture yet.
 */
#include "engine/render/BonePoseTexture.h"

#include <glm/gtc/matrix_access.hpp>

#include "engine/animation/Animator.h"
#include "engine/animation/Skeleton.h"
#include "engine/render/Model.h"

namespace Engine {

BonePoseTexture::BonePoseTexture() : picture(MakeName(glGenTextures)) {
    BindTexture(BonesUnit, picture);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    // These identity matrices stay in front through every Clear, which makes index 0 a rest pose
    // for up to 256 bones.
    for (int bone = 0; bone < MostBones; ++bone) {
        rows.insert(rows.end(), {Vec4(1, 0, 0, 0), Vec4(0, 1, 0, 0), Vec4(0, 0, 1, 0)});
    }
}

void BonePoseTexture::Clear() {
    rows.resize(MostBones * 3);
    poses.clear();
}

std::uint32_t BonePoseTexture::PoseOf(const Animator* animator) {
    if (!animator || !animator->model || !animator->model->skeleton) return 0;
    const auto& bones = animator->model->skeleton->bones;
    const auto& posed = animator->Bones();
    if (posed.size() < bones.size()) return 0;
    // The first pose starts at 768; with 60 bones it takes 180 texels, so the next starts at 948.
    const auto [known, isNew] = poses.try_emplace(animator, static_cast<std::uint32_t>(rows.size()));
    if (!isNew) return known->second;
    for (std::size_t i = 0; i < bones.size(); ++i) {
        const Mat4 matrix = posed[i] * bones[i].toBone;
        for (int row = 0; row < 3; ++row) rows.push_back(glm::row(matrix, row));
    }
    return known->second;
}

void BonePoseTexture::Upload() {
    const int needed = static_cast<int>((rows.size() + Width - 1) / Width);
    // The copy below reads whole texture rows: 1025 texels need 2 of them, so the vector grows to
    // 2048.
    rows.resize(std::size_t{Width} * needed);
    BindTexture(BonesUnit, picture);
    if (needed > height) {
        // Spare rows, so that a few more people don't mean a new texture each time.
        height = needed + 4;
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA32F, Width, height, 0, GL_RGBA, GL_FLOAT, nullptr);
    }
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, Width, needed, GL_RGBA, GL_FLOAT, rows.data());
}

}  // namespace Engine
