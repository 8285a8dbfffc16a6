#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Something that can be done with an item, on the button that starts it. It may take a while and be called off.
class ItemActionUI : public PlayerUIBehaviour {
public:
    SoundPlayer m_ActionEndSound;

    virtual bool IsViableForItem(const ItemSlotUI& slot) const = 0;
    void StartAction(ItemSlotUI& slot);

protected:
    virtual void PerformAction(ItemSlotUI& slot) = 0;
    /// In seconds.
    virtual float GetDuration(const ItemSlotUI&) const { return 0; }

private:
    void StartPerformingAction();

    Engine::Ref<ItemSlotUI> m_CurrentSlot;
};

}  // namespace Trekmont::UISystem
