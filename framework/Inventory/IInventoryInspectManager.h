#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

enum class InventoryInspectState : int { None, Everything, Default, External };

class IInventoryInspectManager : public virtual ICharacterModule {
public:
    virtual InventoryInspectState InspectState() const = 0;
    Engine::Event<InventoryInspectState> onInspectStarted;
    Engine::Event<> onInspectEnded;
    virtual bool TryStopInspecting(bool forceStop) = 0;
};

}  // namespace Trekmont
