#pragma once

namespace Trekmont {

/// For what must forget its last use before it waits in the store's pool.
class IPoolObjectReset {
public:
    virtual ~IPoolObjectReset() = default;
    virtual void ResetWhenSendingPool() = 0;
};

}  // namespace Trekmont
