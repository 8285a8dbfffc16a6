#pragma once

#include <memory>

namespace Engine {
class AudioClip;
}

namespace Trekmont {

/// A sound with its settings. Random ones are chosen anew at each call.
class ISound {
public:
    virtual ~ISound() = default;
    virtual std::shared_ptr<const Engine::AudioClip> AudioClip() = 0;
    virtual float Volume() = 0;
    virtual float Pitch() = 0;
    /// Seconds until it is heard.
    virtual float Delay() const = 0;
};

}  // namespace Trekmont
