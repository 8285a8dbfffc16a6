#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

class IAudioPlayer;
class ICharacter;
class ITMQEventHandler;

namespace InventorySystem {
class Item;
class ItemProperty;
}  // namespace InventorySystem

namespace WieldableSystem {

class IRayGenerator;

/// Something in the hands, as the character's abilities see it.
class IWieldable {
public:
    virtual ~IWieldable() = default;

    /// Who holds it.
    virtual ICharacter* Character() const = 0;
    virtual void SetWielder(ICharacter& wielder) = 0;
    Engine::Ref<IAudioPlayer> AudioPlayer;    // may be none
    Engine::Ref<IRayGenerator> RayGenerator;  // may be none, for what doesn't aim
    /// The parts that move, sound and shake with it listen there; may be none.
    virtual ITMQEventHandler* EventHandler() const = 0;

    /// The item of the inventory that it stands for; may be none.
    virtual InventorySystem::Item* AttachedItem() const = 0;
    virtual void AttachItem(InventorySystem::Item* item) = 0;
    /// None for what never wears out.
    virtual InventorySystem::ItemProperty* ItemDurability() const = 0;

    virtual bool IsVisible() const = 0;
    virtual void SetVisibility(bool visible) = 0;
    /// Seconds, at the usual speed.
    virtual float EquipDuration() const = 0;
    virtual float HolsterDuration() const = 0;

    Engine::Event<> onEquippingStarted;
    /// Raised with the speed; 1 is the usual one.
    Engine::Event<float> onHolsteringStarted;
    virtual void OnEquip() = 0;
    virtual void OnHolster(float holsterSpeed) = 0;

    virtual Engine::SceneObject& Object() const = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
