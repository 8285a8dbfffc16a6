#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class IExternalContainer;

/// What the player looks into: his own things, or those of a station as well.
enum class InventoryInspectState : int { None = 0, Default = 1, External = 2, Everything = 3 };

constexpr bool Has(InventoryInspectState thisFlags, InventoryInspectState flag) {
    return flag == InventoryInspectState::Everything || (static_cast<int>(flag) & ~static_cast<int>(thisFlags)) == 0;
}

/// Opens and closes the view of the inventory; play stands still meanwhile.
class IInventoryInspectManager : public virtual ICharacterModule {
public:
    virtual InventoryInspectState InspectState() const = 0;
    /// The station's; none for the player's own things alone.
    virtual IExternalContainer* ExternalContainer() const = 0;
    bool InventoryOpen() const { return InspectState() != InventoryInspectState::None; }

    /// When it was opened or closed last.
    virtual float LastInspectionTime() const = 0;

    Engine::Event<InventoryInspectState> onInspectStarted;
    Engine::Event<> onInspectEnded;

    /// False while play is stopped for something else, and right after it was opened or closed.
    virtual bool TryInspect(InventoryInspectState inspectState, IExternalContainer* container = nullptr) = 0;
    virtual bool TryStopInspecting(bool forceStop) = 0;
};

}  // namespace Trekmont
