#pragma once

#include <memory>
#include <string>
#include <vector>

namespace Engine {

/// A recorded sound. "button" is assets/sounds/button.ogg; read once and shared. A missing file is logged and silent.
class AudioClip {
public:
    static std::shared_ptr<const AudioClip> Load(const std::string& name);

    std::string name;
    int channels = 1;
    int rate = 44100;
    std::vector<short> samples;
    float Length() const { return samples.empty() ? 0 : float(samples.size()) / float(channels * rate); }
};

}  // namespace Engine
