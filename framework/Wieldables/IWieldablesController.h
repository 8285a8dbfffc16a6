#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class IWieldable;

class IWieldablesController : public virtual ICharacterModule {
public:
    Engine::Event<IWieldable*> onWieldableEquipped;
};

}  // namespace Trekmont
