#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/ICrosshairHandler.h"
#include "framework/Wieldables/IWeightHandler.h"
#include "framework/Wieldables/IWieldable.h"

namespace Trekmont {

class ISound;

namespace WieldableSystem {

/// An item in the hands: shown while it is held, hidden while it is put away. Everything that can be held derives from
/// it; what moves, sounds and shakes with it are components beside and below it.
class Wieldable : public Engine::Component, public IWieldable, public ICrosshairHandler, public IWeightHandler {
public:
    struct VisibilityChangeSettings {
        float Duration = 0.5f;  // seconds
        std::vector<std::shared_ptr<ISound>> Sounds;
        Engine::Event<> Event;
    };
    VisibilityChangeSettings m_Equipping, m_Holstering;
    TMQEventReference m_EquipEvent = "On Equip";
    TMQEventReference m_HolsterEvent = "On Holster";
    float m_BaseWeight = 0;  // slows its holder down
    int m_BaseCrosshair = 0;
    Engine::Wording m_UseText, m_AimedUseText;  // what its key says; empty: "Use"

    ICharacter* Character() const override;
    void SetWielder(ICharacter& wielder) override;
    ITMQEventHandler* EventHandler() const override { return m_EventHandler.Get(); }

    InventorySystem::Item* AttachedItem() const override { return m_AttachedItem.Get(); }
    InventorySystem::ItemProperty* ItemDurability() const override;
    /// A worn-out item does nothing until it is mended.
    bool IsWornOut() const;
    /// Tells the player when that wears it out. Trying to use it after that tells him again.
    void TakeDurability(float amount) const;
    void AttachItem(InventorySystem::Item* item) override;
    virtual void DetachItem() { m_AttachedItem = nullptr; }

    bool IsVisible() const override { return m_IsVisible; }
    void SetVisibility(bool visible) override;
    float EquipDuration() const override { return m_Equipping.Duration; }
    float HolsterDuration() const override { return m_Holstering.Duration; }
    void OnEquip() override;
    void OnHolster(float holsterSpeed) override;

    float TotalWeight() const override { return m_CurrentWeight; }
    void AddWeight(float weight) override;
    void RemoveWeight(float weight) override { AddWeight(-weight); }

    int CrosshairIndex() const override { return m_CurrentCrosshairIndex; }
    void SetCrosshairIndex(int value) override;
    void ResetCrosshair() override { SetCrosshairIndex(m_BaseCrosshair); }
    float GetCrosshairAccuracy() const override;

    /// Plays the sound, and raises the event with `value` as its strength.
    void Announce(const TMQEventReference& event, const std::shared_ptr<ISound>& sound = nullptr,
                  float value = 1) const;

    Engine::SceneObject& Object() const override { return Owner(); }
    void OnWake() override;

protected:
    void TellWornOut() const;
    /// The item that it stands for, or stood for until it was put away.
    InventorySystem::Item* LastItem() const { return m_LastItem.Get(); }
    float LastEquipOrHolsterTime = 0;

private:
    Engine::Ref<ICharacter> m_Character;
    Engine::Ref<ITMQEventHandler> m_EventHandler;
    Engine::Ref<InventorySystem::Item> m_AttachedItem;
    Engine::Ref<InventorySystem::Item> m_LastItem;
    bool m_IsVisible = false;
    int m_CurrentCrosshairIndex = 0;
    float m_CurrentWeight = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
