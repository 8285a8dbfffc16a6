#pragma once

namespace Trekmont {

/// Beside IInteractable, on people who pass by: whatever else is in reach is meant sooner than they are.
class IPasserBy {
public:
    virtual ~IPasserBy() = default;

    /// False while he has stopped for something.
    virtual bool PassesBy() const { return true; }
};

}  // namespace Trekmont
