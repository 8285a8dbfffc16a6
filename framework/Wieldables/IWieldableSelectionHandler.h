#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Which slot of the belt is in the hands.
class IWieldableSelectionHandler : public virtual ICharacterModule {
public:
    virtual int SelectedIndex() const = 0;
    /// Before the last change; -1 at first.
    virtual int PreviousIndex() const = 0;
    Engine::Event<int> onSelectedChanged;
    /// Takes what lies in the selected slot now.
    virtual void Refresh() = 0;
    virtual void SelectAtIndex(int index, float holsterPrevWieldableSpeed) = 0;
    /// Until the next selection.
    virtual void EmptyHands(float holsterSpeed) = 0;
    /// Whether they hold nothing from the belt, or are about to be emptied.
    virtual bool HasEmptyHands() const = 0;
};

}  // namespace Trekmont
