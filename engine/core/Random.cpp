/*
 * Draws numbers, directions and turns from one shared generator, seeded by the system until Seed
 * is called. The order of draws decides what a seed gives.
 */
#include "engine/core/Random.h"

#include <cmath>
#include <numbers>
#include <random>

namespace Engine {
namespace {

constexpr float FullTurn = 2 * std::numbers::pi_v<float>;

std::mt19937_64& Source() {
    static std::mt19937_64 source{std::random_device{}()};
    return source;
}

/// Our own mapping instead of std::uniform_*: the standard leaves theirs open, and a seed must mean the same
/// everywhere.
std::uint64_t Below(std::uint64_t count) {
    // The upper 64 bits of draw times count lie between 0 and count - 1: a draw of 2^63 with count
    // 6 gives 3.
    __extension__ using Wide = unsigned __int128;
    return static_cast<std::uint64_t>((static_cast<Wide>(Source()()) * count) >> 64);
}

}  // namespace

void Random::Seed(std::uint64_t seed) { Source().seed(seed); }

float Random::Range(float lowest, float highest) {
    const double share = static_cast<double>(Source()() >> 11) / static_cast<double>((1ull << 53) - 1);
    return static_cast<float>(lowest + (static_cast<double>(highest) - lowest) * share);
}

int Random::Range(int begin, int end) {
    if (end <= begin) return begin;
    // In 64 bits, because end - begin may exceed an int.
    return static_cast<int>(begin + static_cast<std::int64_t>(Below(static_cast<std::int64_t>(end) - begin)));
}

int Random::RangeInclusive(int lowest, int highest) {
    if (highest <= lowest) return lowest;
    return static_cast<int>(lowest + static_cast<std::int64_t>(Below(static_cast<std::int64_t>(highest) - lowest + 1)));
}

Vec3 Random::OnUnitSphere() {
    // Slices of equal height have equal area on a sphere, so an even y spreads the points evenly.
    const float y = Range(-1.0f, 1.0f);
    const float angle = Range(0.0f, FullTurn);
    const float radius = std::sqrt(std::max(0.0f, 1 - y * y));
    return {radius * std::cos(angle), y, radius * std::sin(angle)};
}

Vec3 Random::InUnitSphere() {
    const Vec3 direction = OnUnitSphere();
    // Volume grows with the cube of the radius; without the root, points would crowd at the
    // centre.
    return direction * std::cbrt(Range(0.0f, 1.0f));
}

Quat Random::Rotation() {
    const float a = Range(0.0f, 1.0f), b = Range(0.0f, FullTurn), c = Range(0.0f, FullTurn);
    const float low = std::sqrt(1 - a), high = std::sqrt(a);
    return {high * std::cos(c), low * std::sin(b), low * std::cos(b), high * std::sin(c)};
}

}  // namespace Engine
