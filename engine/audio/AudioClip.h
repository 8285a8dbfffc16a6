#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

/// A recorded sound. "button" is assets/sounds/button.ogg; found once and shared. A missing file is logged and silent.
class AudioClip {
public:
    using Samples = std::vector<short>;  // interleaved

    static std::shared_ptr<const AudioClip> Load(const std::string& name);
    /// All recordings of a sound that plays often: "fold" is fold_1.ogg, fold_2.ogg and so on, or else fold.ogg alone.
    static std::vector<std::shared_ptr<const AudioClip>> LoadTakes(const std::string& name);
    /// A sound made by code.
    static std::shared_ptr<const AudioClip> Make(std::string name, int channels, int rate, Samples samples);

    std::string name;
    int channels = 1;
    int rate = 44100;
    float volume = 1;  // balances it with the other sounds
    /// Seconds; known at once.
    float Length() const { return length; }
    /// Slow for a long clip; safe from any thread.
    Samples Read() const;
    /// Compressed; empty for a sound made by code.
    std::vector<std::uint8_t> File() const;
    /// Whether it is too long to be held in memory as a whole.
    bool IsStreamed() const;
    /// Whether both are recordings of the same sound.
    bool SoundsLike(const AudioClip& other) const;

private:
    static std::shared_ptr<const AudioClip> Find(const std::string& name);

    float length = 0;
    std::string path;  // empty for a sound made by code
    Samples samples;
};

}  // namespace Engine
