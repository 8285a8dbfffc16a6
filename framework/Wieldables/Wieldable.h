#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Trekmont {

class IAudioPlayer;
class ICharacter;
class ISound;
class TMQEventHandler;
namespace InventorySystem {
class Item;
class ItemProperty;
}  // namespace InventorySystem

namespace WieldableSystem {

class IRayGenerator;

/// An item in the hands: shown while it is held, hidden while it is put away. Everything that can be held derives from
/// it; what moves, sounds and shakes with it are components beside and below it.
class Wieldable : public Engine::Component {
public:
    struct VisibilityChangeSettings {
        float Duration = 0.5f;  // seconds
        std::vector<std::shared_ptr<ISound>> Sounds;
    };
    VisibilityChangeSettings m_Equipping, m_Holstering;
    float m_BaseWeight = 0;  // slows down who holds it
    int m_BaseCrosshair = 0;
    Engine::Wording m_UseText, m_AimedUseText;  // what its key says; empty: "Use"
    Engine::Ref<IAudioPlayer> AudioPlayer;      // may be none
    Engine::Ref<IRayGenerator> RayGenerator;    // may be none, for what doesn't aim

    Engine::Event<> onEquippingStarted;
    /// With how much faster than usual.
    Engine::Event<float> onHolsteringStarted;
    Engine::Event<int> onCrosshairIndexChanged;

    /// Who holds it.
    ICharacter* Character() const;
    void SetWielder(ICharacter& wielder);
    /// The item of the inventory that it stands for; may be none.
    InventorySystem::Item* AttachedItem() const { return m_AttachedItem.Get(); }
    /// None for what never wears out.
    InventorySystem::ItemProperty* ItemDurability() const;
    virtual void AttachItem(InventorySystem::Item* item);
    virtual void DetachItem() { m_AttachedItem = nullptr; }

    bool IsVisible() const { return m_IsVisible; }
    void SetVisibility(bool visible);
    float HolsterDuration() const { return m_Holstering.Duration; }
    virtual void OnEquip();
    virtual void OnHolster(float holsterSpeed);

    /// What it is with all that was added to it.
    float TotalWeight() const { return m_BaseWeight + m_AddedWeight; }
    void AddWeight(float weight);
    void RemoveWeight(float weight) { AddWeight(-weight); }
    Engine::Event<> onWeightChanged;

    int CrosshairIndex() const { return m_CurrentCrosshairIndex; }
    void SetCrosshairIndex(int index);
    void ResetCrosshair() { SetCrosshairIndex(m_BaseCrosshair); }
    /// The higher, the further its shots may stray.
    virtual float GetCrosshairAccuracy() const;

    /// Lets it be heard, and tells what hangs on it.
    void Announce(const std::string& event, const std::shared_ptr<ISound>& sound = nullptr) const;

    void OnWake() override;

protected:
    float LastEquipOrHolsterTime = 0;

private:
    Engine::Ref<ICharacter> m_Character;
    Engine::Ref<TMQEventHandler> m_EventHandler;
    Engine::Ref<InventorySystem::Item> m_AttachedItem;
    bool m_IsVisible = false;
    int m_CurrentCrosshairIndex = 0;
    float m_AddedWeight = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
