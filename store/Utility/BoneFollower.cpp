/*
 * Places its object at a bone's position after the frame's other updates, with the bone's rotation
 * or the figure's own.
 */
#include "store/Utility/BoneFollower.h"

#include "engine/animation/Animator.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

void BoneFollower::OnWake() { animator = Owner().GetInParents<Engine::Animator>(); }

void BoneFollower::OnLateFrame() {
    constexpr Engine::Vec3 Reach(1.5f);
    const auto place = animator->Owner().Position();
    // Tests a box 3 units wide around the figure, before the bone is asked for.
    if (Owner().ChildCount() == 0 || !Engine::Camera::Sees({place - Reach, place + Reach})) return;
    const auto pose = animator->BoneToWorld(bone);
    Owner().SetPose(Engine::Vec3(pose[3]), hangs ? animator->Owner().Rotation() : glm::quat_cast(pose));
}

}  // namespace Velmora
