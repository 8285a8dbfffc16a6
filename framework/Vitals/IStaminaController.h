#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class IStaminaController : public virtual ICharacterModule {
public:
    /// 0..1; below 0.01 is exhausted.
    Engine::Event<float> onStaminaChanged;
};

}  // namespace Trekmont
