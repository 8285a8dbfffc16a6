#include "engine/animation/AnimationClip.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

/// The last key at or before `time`, with at least one after it. Exported keys are mostly evenly spaced, so the place
/// is guessed and seldom more than a step off: no search, and no cursor to keep for each character.
std::size_t KeyBefore(const std::vector<float>& times, float time) {
    const auto last = times.size() - 2;
    const float share = (time - times.front()) / (times.back() - times.front());
    auto key = std::min(last, static_cast<std::size_t>(share * static_cast<float>(times.size() - 1)));
    while (key > 0 && times[key] > time) --key;
    while (key < last && times[key + 1] <= time) ++key;
    return key;
}

/// Keys are so close together that linear interpolation looks the same as spherical.
Quat Between(const Quat& from, const Quat& to, float factor) { return Lerp(from, to, factor); }
Vec3 Between(Vec3 from, Vec3 to, float factor) { return from + (to - from) * factor; }

template <class T>
void Write(const std::vector<T>& values, std::size_t key, float factor, T& target) {
    if (values.empty()) return;
    target = factor == 0 ? values[key] : Between(values[key], values[key + 1], factor);
}

}  // namespace

void AnimationClip::Sample(float time, std::vector<BonePose>& pose) const {
    if (loop && time > length && length > 0) time = std::fmod(time, length);
    for (const auto& track : tracks) {
        const auto& times = track.times;
        if (times.empty() || static_cast<std::size_t>(track.bone) >= pose.size()) continue;
        std::size_t key = 0;
        float factor = 0;
        if (time >= times.back()) {
            key = times.size() - 1;
        } else if (time > times.front()) {
            key = KeyBefore(times, time);
            factor = (time - times[key]) / (times[key + 1] - times[key]);
        }
        Write(track.positions, key, factor, pose[track.bone].position);
        Write(track.rotations, key, factor, pose[track.bone].rotation);
    }
}

}  // namespace Engine
