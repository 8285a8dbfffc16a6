#pragma once

#include "engine/core/Event.h"

namespace Tunewell {

/// The player's settings that are in force, for code that only follows them.
class IAppliedSettings {
public:
    virtual ~IAppliedSettings() = default;
    inline static Engine::Ref<IAppliedSettings> Current;
    /// After every change.
    inline static Engine::StaticEvent<> onApplySettings;

    virtual bool UseProductFillOutlineHelper() const = 0;
    // All from 0 to 1.
    virtual float MouseSensivity() const = 0;
    virtual float FootstepsVolumeMultiplier() const = 0;
    virtual float AmbientVolume() const = 0;
};

}  // namespace Tunewell
