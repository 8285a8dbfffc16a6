#pragma once

#include "engine/core/Object.h"

namespace Velmora {

/// Authored data that the store scene makes available when it wakes, and releases when it ends.
class SingletonScriptableObjectBase : public Engine::Object {
public:
    virtual void Initialize() {}
    virtual void Destroy() {}
};

}  // namespace Velmora
