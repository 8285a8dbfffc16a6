/*
 * Gives a copy its pool id once: a second Init logs an error and leaves the first id in place.
 */
#include "framework/Pooling/PoolableObject.h"

#include <utility>

#include "engine/core/Log.h"

namespace Trekmont {

void PoolableObject::Init(std::string poolId) {
    if (std::exchange(m_Initialized, true)) {
        return Engine::Log::Error("You are attempting to initialize a poolable object, but it's already initialized!!",
                                  this);
    }
    m_PoolId = std::move(poolId);
}

}  // namespace Trekmont
