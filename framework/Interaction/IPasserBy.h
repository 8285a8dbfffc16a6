#pragma once

namespace Trekmont {

/// For people who pass by, beside IInteractable: anything else in reach takes precedence over them.
class IPasserBy {
public:
    virtual ~IPasserBy() = default;

    /// False while he has stopped for something.
    virtual bool PassesBy() const { return true; }
};

}  // namespace Trekmont
