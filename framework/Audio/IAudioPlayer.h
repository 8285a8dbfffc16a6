#pragma once

#include <memory>
#include <vector>

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ISound;

/// Plays a character's sounds.
class IAudioPlayer : public virtual ICharacterModule {
public:
    virtual void PlaySound(std::shared_ptr<ISound> sound) = 0;
    virtual void PlaySounds(const std::vector<std::shared_ptr<ISound>>& sounds) = 0;
    virtual void ClearAllQueuedSounds() = 0;
    /// A duration of 0 lasts until it is stopped.
    virtual void LoopSound(std::shared_ptr<ISound> sound, float duration) = 0;
    virtual void StopLoopingSound(const std::shared_ptr<ISound>& sound, float stopTime) = 0;
    virtual void StopAllLoopingSounds() = 0;
};

}  // namespace Trekmont
