#pragma once

#include <memory>

#include "engine/animation/Curve.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Surfaces/SurfaceEffects.h"
#include "framework/Vitals/ICharacterDamageDealer.h"
#include "framework/Wieldables/HitLayers.h"
#include "framework/Wieldables/IProjectile.h"

namespace Trekmont {

class ItemPickup;
namespace InventorySystem {
class Item;
}

namespace WieldableSystem {

/// An arrow or a spear. It flies nose first, hurts the first thing it meets and sticks in it, moves with it, and can be
/// pulled out as the item it carries. Needs a Rigidbody and a collider on its object:
///
///     auto& arrow = *Arrow.Make(bow, towards).Get<ShaftedProjectile>();
///     arrow.Owner().Get<Rigidbody>()->SetVelocity(direction * 40);
///     arrow.Launch(archer);
///     arrow.CheckForSurfaces(eye, direction);  // what stands between the eye and the bow
class ShaftedProjectile : public Engine::Component,
                          public IProjectile,
                          public ICharacterDamageDealer,
                          public ISaveableComponent,
                          public IResumable {
public:
    /// How the shaft trembles when it has stuck.
    struct TwangSettings {
        bool Enabled = false;
        Engine::Vec3 MovementPivot{0};  // about where, seen from the projectile
        float Duration = 1;
        float Range = 18;                // degrees, at first
        Engine::Vec2 RandomRotation{0};  // degrees up or down and to the sides by which it may settle askew
        SoundPlayer Audio;
    };
    Engine::LayerMask m_DetectionMask = HitLayers;
    Engine::Triggers m_TriggerInteraction = Engine::Triggers::Ignore;
    Engine::LayerMask m_BluntMask = 0;         // it bounces off these
    Engine::Ref<Engine::SceneObject> m_Trail;  // shown while it flies
    float m_MaxDamage = 100;
    float m_MaxDamageSpeed = 50;
    Engine::Curve m_DamageCurve{{{0, 1}, {0.8f, 0.5f}, {1, 0}}};  // its x is 0 at m_MaxDamageSpeed, and 1 at rest
    float m_ImpactForce = 15;
    float m_PenetrationOffset = 0.2f;  // how far past the surface its origin comes to rest
    TwangSettings m_TwangSettings;
    Engine::Ref<Engine::AudioSource> m_AudioSource;
    Surfaces::SurfaceEffects m_PenetrationEffect = Surfaces::SurfaceEffects::Stab;
    Engine::Ref<ItemPickup> m_Pickup;

    float DamageMod() const override { return m_DamageMod; }
    void SetDamageMod(float value) override { m_DamageMod = value; }
    void Launch(ICharacter& launcher) override;
    /// The item for the character who pulls it out.
    void AttachItem(std::shared_ptr<InventorySystem::Item> item);
    /// Sticks in the first thing on the way, if there is one near. Call it right after the launch.
    void CheckForSurfaces(Engine::Vec3 position, Engine::Vec3 direction);
    bool IsStuck() const { return m_HasPenetratedSurface; }

    void OnWake() override;
    void OnFixedStep() override;
    void OnLateFrame() override;
    Engine::ValueList SaveMembers() override { return {m_HasPenetratedSurface}; }
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(LoadStep step) override;

private:
    static constexpr float LongestLook = 2;

    void SetFlying(bool flying);
    void Fly();
    void FaceItsWay() const;
    void Look(Engine::Vec3 position, Engine::Vec3 direction, float reach);
    void Strike(const Engine::RayHit& hit, Engine::Vec3 direction, float speed);
    void HandleSurfacePenetration(const Engine::RayHit& hit);
    void BounceOff(const Engine::RayHit& hit);
    /// Where it is now.
    void StickIn(Engine::Collider& surface);
    bool StickInWhatIsThere();
    /// When the surface is gone, something else may be in its place: a tree is in parts once it is felled.
    bool HasHold();
    /// Falls when there is none.
    void MatchWithPenetratedSurface();
    Engine::Sequence Twang();

    Engine::Ref<Engine::Collider> m_Collider;
    Engine::Ref<Engine::Rigidbody> m_Rigidbody;
    Engine::Ref<ICharacter> m_Launcher;
    Engine::Ref<Engine::Collider> m_PenetratedSurface;
    Engine::Vec3 m_PenetrationPositionOffset{0};  // both as seen from the surface
    Engine::Quat m_PenetrationRotationOffset = Engine::NoRotation;
    Engine::Quat m_Tremble = Engine::NoRotation;
    float m_DamageMod = 1;
    bool m_Launched = false;
    bool m_HasPenetratedSurface = false;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
