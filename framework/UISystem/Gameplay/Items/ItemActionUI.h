#pragma once

#include <string>

#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Something that can be done with an item, on the button that starts it. It may take a while and be called off.
class ItemActionUI : public PlayerUIBehaviour {
public:
    std::string m_ActionName;
    std::string m_ActionVerb;  // "Eating"
    float m_Duration = 0;
    SoundPlayer m_ActionStartSound;
    SoundPlayer m_ActionEndSound;
    SoundPlayer m_ActionCanceledSound;

    virtual bool IsViableForItem(const ItemSlotUI& slot) const = 0;
    void StartAction(ItemSlotUI& slot);

protected:
    virtual void PerformAction(ItemSlotUI& slot) = 0;
    virtual float GetDuration(const ItemSlotUI&) const { return m_Duration; }

private:
    void StartPerformingAction();

    Engine::Ref<ItemSlotUI> m_CurrentSlot;
};

}  // namespace Trekmont::UISystem
