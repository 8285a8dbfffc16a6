/*
 * Converts vectors, rotations and poses between the engine's types and Bullet's. Mind the
 * quaternions: Bullet's constructor takes w last, the engine's takes it first.
 */
#pragma once

#include <LinearMath/btTransform.h>

#include "engine/core/Math.h"

namespace Engine {

inline btVector3 ToBullet(Vec3 v) { return {v.x, v.y, v.z}; }
inline btQuaternion ToBullet(const Quat& q) { return {q.x, q.y, q.z, q.w}; }
inline Vec3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
inline Quat FromBullet(const btQuaternion& q) { return {q.w(), q.x(), q.y(), q.z()}; }
inline Mat4 FromBullet(const btTransform& pose) {
    return PoseMatrix(FromBullet(pose.getOrigin()), FromBullet(pose.getRotation()));
}

}  // namespace Engine
