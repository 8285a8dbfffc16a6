#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"

namespace Engine {
struct Ray;
}

namespace Trekmont::WieldableSystem {

class IFirearmAimer;
class IFirearmAmmo;
class IFirearmRecoil;
class IFirearmReloader;
class IFirearmShooter;
class IFirearmTrigger;

/// A firearm as its parts, its model and the screen see it: six places, each with one part that does its work.
class IFirearm {
public:
    virtual ~IFirearm() = default;

    /// Each is there while the firearm can be used.
    virtual const Engine::Ref<IFirearmAimer>& Aimer() const = 0;
    virtual const Engine::Ref<IFirearmTrigger>& Trigger() const = 0;
    virtual const Engine::Ref<IFirearmShooter>& Shooter() const = 0;
    virtual const Engine::Ref<IFirearmAmmo>& Ammo() const = 0;
    virtual const Engine::Ref<IFirearmReloader>& Reloader() const = 0;
    virtual const Engine::Ref<IFirearmRecoil>& Recoil() const = 0;

    /// Raised with the new part.
    Engine::Event<IFirearmAimer&> onAimerChanged;
    Engine::Event<IFirearmTrigger&> onTriggerChanged;
    Engine::Event<IFirearmShooter&> onShooterChanged;
    Engine::Event<IFirearmAmmo&> onAmmoChanged;
    Engine::Event<IFirearmReloader&> onReloaderChanged;
    Engine::Event<IFirearmRecoil&> onRecoilChanged;

    virtual Engine::Ray GetShootRay(float spreadMod) const = 0;

    /// Replaces the part that was there. None brings back the firearm's own.
    virtual void SetAimer(IFirearmAimer* aimer) = 0;
    virtual void SetTrigger(IFirearmTrigger* trigger) = 0;
    virtual void SetShooter(IFirearmShooter* shooter) = 0;
    virtual void SetAmmo(IFirearmAmmo* ammo) = 0;
    virtual void SetReloader(IFirearmReloader* reloader) = 0;
    virtual void SetRecoil(IFirearmRecoil* recoilHandler) = 0;
};

}  // namespace Trekmont::WieldableSystem
