#pragma once

namespace Trekmont {

/// For components that must forget their last use before they wait in the store's pool.
class IPoolObjectReset {
public:
    virtual ~IPoolObjectReset() = default;
    virtual void ResetWhenSendingPool() = 0;
};

}  // namespace Trekmont
