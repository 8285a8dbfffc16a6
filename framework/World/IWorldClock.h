#pragma once

namespace Trekmont::WorldManagement {

/// The shop's clock, for code that only stops it.
class IWorldClock {
public:
    virtual ~IWorldClock() = default;
    virtual void SetTimeProgressionEnabled(bool value) = 0;
};

}  // namespace Trekmont::WorldManagement
