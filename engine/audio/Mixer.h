#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/audio/AudioDevice.h"
#include "engine/audio/MixLevels.h"
#include "engine/audio/Voice.h"

namespace Engine {

/// All voices. They keep time with or without a device; the loudest are given to the device.
class Mixer {
public:
    static Mixer& Get();

    void Open(bool silent);
    void Close();

    int Start(Voice voice);
    /// None when it has ended.
    Voice* Find(int id);
    void Stop(int id);
    void StopAllOf(const AudioSource& source);
    void MoveTo(Voice& voice, float position);
    void Hold(bool held);
    int HeardCount() const { return heardCount; }

    MixLevels levels;
    float volume = 1;

private:
    Mixer();
    void Step();
    void FollowDevice();
    /// Takes over its source's current settings.
    void Follow(Voice& voice) const;
    void Place(Voice& voice, const Mat4& worldToListener) const;
    void DropDoubles();
    void Unite();
    void PickHeard();
    void Advance(Voice& voice, float seconds);
    bool EndIfOver(Voice& voice);
    void Release(Voice& voice);

    std::vector<Voice> voices;
    std::vector<Voice*> audible;  // a member only to reuse its memory
    int heardCount = 0;
    int lastId = 0;
    bool isSilent = true;
    std::unique_ptr<AudioDevice> device;
    std::optional<std::string> triedInVain;  // the devices listed when none could be opened
    float untilSearch = 0, untilTry = 0;     // seconds
};

}  // namespace Engine
