#pragma once

namespace Trekmont {

/// Beside IInteractable, on people who only pass by: whatever else is in reach is meant sooner than they are.
class IPasserBy {
public:
    virtual ~IPasserBy() = default;
};

}  // namespace Trekmont
