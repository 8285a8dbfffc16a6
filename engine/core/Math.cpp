/*
 * Does the arithmetic for angles, rotations, easing, noise and rounding. Angles are degrees
 * outside and become radians only within a function. Inputs without a sensible answer, such as a
 * zero direction or an empty range, get a fixed result instead of a division by zero. Nothing is
 * remembered between calls except the noise table, built at first use; the velocity of a damped
 * motion belongs to the caller.
 */
#include "engine/core/Math.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <numeric>

namespace Engine {
namespace {

// fmod keeps the sign, so -90 becomes 270. A tiny negative angle plus 360 rounds to 360 itself,
// which the last line turns into 0.
float Wrap360(float degrees) {
    degrees = std::fmod(degrees, 360.0f);
    if (degrees < 0) degrees += 360.0f;
    return degrees >= 360.0f ? 0.0f : degrees;
}

// One step of a critically damped spring. `decay` stands in for exp(-x): smoothTime 0.5 and
// deltaTime 0.1 give omega 4, x 0.4 and decay 0.670. Without elapsed time the velocity stays
// untouched as well.
template <class T>
T SmoothDampStep(T current, T target, T& velocity, float smoothTime, float deltaTime) {
    if (deltaTime <= 0) return current;
    smoothTime = std::max(0.0001f, smoothTime);
    const float omega = 2.0f / smoothTime;
    const float x = omega * deltaTime;
    const float decay = 1.0f / (1.0f + x + 0.48f * x * x + 0.235f * x * x * x);
    const T change = current - target;
    const T temp = (velocity + omega * change) * deltaTime;
    velocity = (velocity - omega * temp) * decay;
    return target + (change + temp) * decay;
}

/// Ken Perlin's permutation, made once from a fixed seed so that noise is the same in every run.
const std::array<unsigned char, 512>& Permutation() {
    static const auto table = [] {
        std::array<unsigned char, 512> result{};
        std::iota(result.begin(), result.begin() + 256, static_cast<unsigned char>(0));
        std::uint32_t state = 20240611;
        for (int i = 255; i > 0; --i) {
            // The unsigned overflow is intended. The lowest bits of such a generator repeat
            // quickly, so the swap below uses the higher ones.
            state = state * 1664525u + 1013904223u;
            std::swap(result[i], result[(state >> 8) % (i + 1)]);
        }
        // The second copy lets PerlinNoise add to a looked-up value without wrapping: its largest
        // index is 255 + 255 + 1 = 511.
        std::copy_n(result.begin(), 256, result.begin() + 256);
        return result;
    }();
    return table;
}

// Three bits of the hash choose one of eight slopes, and the result is the height of that slope at
// (x, y).
float Gradient(int hash, float x, float y) {
    const float u = hash & 1 ? -x : x;
    const float v = hash & 2 ? -y : y;
    return hash & 4 ? u + v * 0.5f : v + u * 0.5f;
}

}  // namespace

Quat FromEuler(Vec3 degrees) {
    const Vec3 half = glm::radians(degrees) * 0.5f;
    const Quat x(std::cos(half.x), std::sin(half.x), 0, 0);
    const Quat y(std::cos(half.y), 0, std::sin(half.y), 0);
    const Quat z(std::cos(half.z), 0, 0, std::sin(half.z));
    return y * x * z;
}

Vec3 ToEuler(const Quat& rotation) {
    const auto m = glm::mat3_cast(glm::normalize(rotation));  // columns
    // Rounding can push the sine just past 1, where asin would return NaN.
    const float sinX = std::clamp(-m[2][1], -1.0f, 1.0f);
    Vec3 radians;
    radians.x = std::asin(sinX);
    // Near the poles the cosine of x is almost 0, and it scales both arguments of each atan2
    // below, so y and z can no longer be told apart.
    if (std::abs(sinX) < 0.99999f) {
        radians.y = std::atan2(m[2][0], m[2][2]);
        radians.z = std::atan2(m[0][1], m[1][1]);
    } else {  // looking straight up or down: all turning counts as y
        radians.y = std::atan2(-m[0][2], m[0][0]);
        radians.z = 0;
    }
    const Vec3 degrees = glm::degrees(radians);
    return {Wrap360(degrees.x), Wrap360(degrees.y), Wrap360(degrees.z)};
}

Quat LookRotation(Vec3 forward, Vec3 up) {
    const Vec3 z = Normalized(forward);
    if (z == Vec3(0)) return NoRotation;
    Vec3 x = Normalized(glm::cross(up, z));
    // `up` was parallel to `forward` or zero. A steep view borrows the horizontal z axis instead:
    // looking straight up, the top of the head points to -z, and looking straight down to +z.
    if (x == Vec3(0)) x = Normalized(glm::cross(std::abs(z.y) > 0.9f ? Engine::Forward * -z.y : Engine::Up, z));
    return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

float Angle(Vec3 from, Vec3 to) {
    const float lengths = std::sqrt(glm::dot(from, from) * glm::dot(to, to));
    if (lengths < 1e-15f) return 0;
    return glm::degrees(std::acos(std::clamp(glm::dot(from, to) / lengths, -1.0f, 1.0f)));
}

float Angle(const Quat& from, const Quat& to) {
    // A quaternion and its negative are the same rotation, hence the absolute value. The dot is
    // the cosine of half the angle, hence the doubling below.
    const float dot = std::min(std::abs(glm::dot(from, to)), 1.0f);
    // Angles under about 0.16 degrees count as 0, because acos is too coarse this close to 1.
    return dot > 0.999999f ? 0 : glm::degrees(std::acos(dot) * 2);
}

float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
float Lerp(float from, float to, float factor) { return from + (to - from) * Clamp01(factor); }
Vec3 Lerp(Vec3 from, Vec3 to, float factor) { return from + (to - from) * Clamp01(factor); }

Quat Lerp(const Quat& from, const Quat& to, float factor) {
    // Negating changes the numbers but not the rotation, and picks the shorter way.
    const Quat end = glm::dot(from, to) < 0 ? -to : to;
    const float t = Clamp01(factor);
    // A straight blend of two unit quaternions comes out shorter than 1.
    return glm::normalize(from * (1 - t) + end * t);
}

Quat Slerp(const Quat& from, const Quat& to, float factor) { return glm::slerp(from, to, Clamp01(factor)); }
float InverseLerp(float from, float to, float value) { return from == to ? 0 : Clamp01((value - from) / (to - from)); }

float MoveTowards(float current, float target, float maxStep) {
    const float gap = target - current;
    // The last step returns the target itself, so callers can test for arrival with ==.
    return std::abs(gap) <= maxStep ? target : current + std::copysign(maxStep, gap);
}

Vec3 MoveTowards(Vec3 current, Vec3 target, float maxStep) {
    const Vec3 gap = target - current;
    const float distance = glm::length(gap);
    return distance <= maxStep || distance == 0 ? target : current + gap / distance * maxStep;
}

float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime) {
    return SmoothDampStep(current, target, velocity, smoothTime, deltaTime);
}
Vec3 SmoothDamp(Vec3 current, Vec3 target, Vec3& velocity, float smoothTime, float deltaTime) {
    return SmoothDampStep(current, target, velocity, smoothTime, deltaTime);
}

Vec3 Normalized(Vec3 vector) {
    const float length = glm::length(vector);
    return length > 1e-5f ? vector / length : Vec3(0);
}

Mat4 PoseMatrix(Vec3 position, const Quat& rotation) {
    Mat4 matrix = glm::mat4_cast(rotation);
    // The fourth column holds the translation.
    matrix[3] = Vec4(position, 1);
    return matrix;
}

bool Approximately(Vec3 a, Vec3 b) {
    const Vec3 gap = a - b;
    return glm::dot(gap, gap) < 1e-10f;
}

float PerlinNoise(float x, float y) {
    const auto& p = Permutation();
    const float floorX = std::floor(x), floorY = std::floor(y);
    // The pattern repeats every 256 units, and the mask also brings negative cells into range: -1
    // becomes 255.
    const int ix = ToInt(floorX) & 255, iy = ToInt(floorY) & 255;
    const float fx = x - floorX, fy = y - floorY;
    // This curve is flat at 0 and 1, so neighbouring cells join without a crease.
    const auto fade = [](float t) { return t * t * t * (t * (t * 6 - 15) + 10); };
    const float u = fade(fx), v = fade(fy);
    const int a = p[ix] + iy, b = p[ix + 1] + iy;
    const float low = glm::mix(Gradient(p[a], fx, fy), Gradient(p[b], fx - 1, fy), u);
    const float high = glm::mix(Gradient(p[a + 1], fx, fy - 1), Gradient(p[b + 1], fx - 1, fy - 1), u);
    // At whole coordinates the slopes contribute nothing, so the result there is exactly 0.5.
    return Clamp01(0.5f + glm::mix(low, high, v) * 0.5f);
}

int ToInt(double value) {
    using Limits = std::numeric_limits<int>;
    if (std::isnan(value)) return 0;
    // Casting a value outside int's range is undefined, so it is clamped first: 3e9 gives
    // 2147483647.
    return static_cast<int>(std::clamp<double>(value, Limits::min(), Limits::max()));
}

int RoundToInt(double value) {
    double whole = std::floor(value);
    const double rest = value - whole;
    // Goes up past a half, or at a half when the floor is odd: 2.5 gives 2, 3.5 gives 4, and -2.5
    // has the floor -3 and gives -2.
    if (rest > 0.5 || (rest == 0.5 && std::fmod(whole, 2.0) != 0)) whole += 1;
    return ToInt(whole);
}

}  // namespace Engine
