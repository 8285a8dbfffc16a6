#pragma once

#include <memory>
#include <string>

namespace Engine {
class AudioClip;
}

namespace Velmora::Data {

/// A track for the shop's speakers.
struct MusicData {
    std::string musicName;
    std::shared_ptr<const Engine::AudioClip> musicClip;
};

}  // namespace Velmora::Data
