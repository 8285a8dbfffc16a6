#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine {

// Space is left-handed: x right, y up, z forward, in metres. Functions take and return degrees.
using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

inline constexpr Vec3 Right{1, 0, 0};
inline constexpr Vec3 Up{0, 1, 0};
inline constexpr Vec3 Forward{0, 0, 1};
inline constexpr Quat NoRotation{1, 0, 0, 0};

/// Turns about z, then x, then y.
Quat FromEuler(Vec3 degrees);
/// The same angles back, each in 0..360.
Vec3 ToEuler(const Quat& rotation);
/// z towards `forward`, y as near to `up` as that allows; no direction gives no rotation.
Quat LookRotation(Vec3 forward, Vec3 up = Up);
/// Degrees between two directions; 0 for directions too short to have one.
float Angle(Vec3 from, Vec3 to);
float Angle(const Quat& from, const Quat& to);

float Clamp01(float value);
/// Interpolations keep their factor within 0..1.
float Lerp(float from, float to, float factor);
Vec3 Lerp(Vec3 from, Vec3 to, float factor);
/// Normalised, the short way round.
Quat Lerp(const Quat& from, const Quat& to, float factor);
Quat Slerp(const Quat& from, const Quat& to, float factor);
float InverseLerp(float from, float to, float value);
float MoveTowards(float current, float target, float maxStep);
Vec3 MoveTowards(Vec3 current, Vec3 target, float maxStep);
/// Critically damped approach; `velocity` is the running state.
float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime);
Vec3 SmoothDamp(Vec3 current, Vec3 target, Vec3& velocity, float smoothTime, float deltaTime);
/// The zero vector when it is shorter than 1e-5.
Vec3 Normalized(Vec3 vector);
/// Turns, then moves.
Mat4 PoseMatrix(Vec3 position, const Quat& rotation);

/// Equal for all the eye can tell: squared distance under 1e-10.
bool Approximately(Vec3 a, Vec3 b);
/// Smooth noise in 0..1, the same for the same point.
float PerlinNoise(float x, float y);

/// Use this for all conversions from a fraction to an integer: it cuts toward zero and stops at the integer's limits;
/// NaN gives 0.
int ToInt(double value);
/// Halves go to the even neighbour.
int RoundToInt(double value);

}  // namespace Engine
