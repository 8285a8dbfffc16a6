#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Trekmont {

/// Marks a copy with the pool that it returns to.
class PoolableObject : public Engine::Component {
public:
    /// Once; a copy never changes its pool.
    void Init(std::string poolId);
    const std::string& PoolId() const { return m_PoolId; }

    virtual void OnUse() {}
    virtual void OnReleased() {}

private:
    std::string m_PoolId;
    bool m_Initialized = false;
};

}  // namespace Trekmont
