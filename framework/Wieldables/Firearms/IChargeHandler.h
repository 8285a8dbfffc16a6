#pragma once

namespace Trekmont::WieldableSystem {

/// A trigger that gathers strength while it is held.
class IChargeHandler {
public:
    virtual ~IChargeHandler() = default;
    /// 0..1; 0 only while it isn't held.
    virtual float GetNormalizedCharge() const = 0;
};

}  // namespace Trekmont::WieldableSystem
