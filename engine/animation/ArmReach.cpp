#include "engine/animation/ArmReach.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

Vec3 PlaceOf(const Mat4& bone) { return Vec3(bone[3]); }

/// The shortest turn from one direction to another.
Quat TurnBetween(Vec3 from, Vec3 to) {
    from = Normalized(from);
    to = Normalized(to);
    const float dot = glm::dot(from, to);
    if (dot < -0.9999f) return glm::angleAxis(glm::pi<float>(), Right);
    return glm::normalize(Quat(1 + dot, glm::cross(from, to)));
}

/// Turns a bone about its joint, with all that hangs on it.
void Turn(const Skeleton& skeleton, int bone, const Quat& turn, std::vector<Mat4>& bones) {
    const Vec3 joint = PlaceOf(bones[bone]);
    const Mat4 move = PoseMatrix(joint - turn * joint, turn);
    for (int i = bone; i < static_cast<int>(bones.size()); ++i) {
        if (skeleton.IsBelow(i, bone)) bones[i] = move * bones[i];
    }
}

/// The angle opposite to `far` in a triangle.
float Corner(float a, float b, float far) {
    return std::acos(std::clamp((a * a + b * b - far * far) / (2 * a * b), -1.0f, 1.0f));
}

}  // namespace

void ReachFor(const Skeleton& skeleton, int hand, Vec3 target, std::vector<Mat4>& bones) {
    const int fore = skeleton.bones[hand].parent;
    const int arm = fore < 0 ? -1 : skeleton.bones[fore].parent;
    if (arm < 0) return;
    const Vec3 shoulder = PlaceOf(bones[arm]);
    const Vec3 toShoulder = shoulder - PlaceOf(bones[fore]);
    const Vec3 toHand = PlaceOf(bones[hand]) - PlaceOf(bones[fore]);
    const float upper = glm::length(toShoulder);
    const float lower = glm::length(toHand);
    if (upper < 1e-4f || lower < 1e-4f) return;

    // The elbow keeps the side it has in the clip; a straight arm has none and bends as arms do, the hand forward.
    Vec3 hinge = Normalized(glm::cross(toShoulder, toHand));
    if (hinge == Vec3(0)) hinge = Normalized(glm::cross(Forward, toHand));
    if (hinge == Vec3(0)) hinge = Right;
    const float now = Corner(upper, lower, glm::distance(shoulder, PlaceOf(bones[hand])));
    const float wanted = Corner(upper, lower, glm::distance(shoulder, target));
    Turn(skeleton, fore, glm::angleAxis(wanted - now, hinge), bones);
    Turn(skeleton, arm, TurnBetween(PlaceOf(bones[hand]) - shoulder, target - shoulder), bones);
}

}  // namespace Engine
