#pragma once

#include <memory>
#include <string>

#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
}
namespace Trekmont::InventorySystem {
class Item;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Something that can be done with an item, on the button that starts it. It may take a while and be called off.
class ItemActionUI : public PlayerUIBehaviour {
public:
    std::string m_ActionName;
    Engine::Wording m_ActionVerb;         // what the player is doing while it lasts
    float m_Duration = 0;                 // seconds; 0 is at once
    Engine::Ref<Engine::Box> m_Progress;  // while it lasts; may be none
    SoundPlayer m_ActionStartSound, m_ActionEndSound, m_ActionCanceledSound;

    virtual bool IsViableForItem(const ItemSlotUI& slot) const = 0;
    /// Whether it does the player any good now. If not, its button is disabled, so that nothing is wasted.
    virtual bool IsNeeded(const ItemSlotUI& /*slot*/) const { return true; }
    void StartAction(ItemSlotUI& slot);

    void OnInterfaceUpdate() override;

protected:
    virtual void PerformAction(ItemSlotUI& slot) = 0;
    virtual void CancelAction(ItemSlotUI& /*slot*/) {}
    /// For actions whose length depends on the item.
    virtual float GetDuration(const ItemSlotUI&) const { return m_Duration; }

private:
    void StartPerformingAction();
    void CancelPerformingAction();

    Engine::Ref<ItemSlotUI> m_CurrentSlot;
    std::shared_ptr<InventorySystem::Item> begunWith;  // it may be dragged out of there meanwhile
};

}  // namespace Trekmont::UISystem
