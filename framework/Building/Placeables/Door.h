#pragma once

#include <vector>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class AudioSource;
class Collider;
}  // namespace Engine

namespace Trekmont {

/// Swings away from the person who uses it, and shuts as soon as nobody stands in the doorway. A locked one only
/// rattles. Belongs on its first leaf.
class Door : public Interactable, public ISaveableComponent {
public:
    struct Leaf {
        Engine::Ref<Engine::SceneObject> m_Model;
        Engine::Ref<Engine::Collider> m_Collider;  // off while the leaf moves
        Engine::Vec3 m_OpenRotation{0};            // from closed, in degrees
        Engine::Quat m_ClosedRotation = Engine::NoRotation;

        /// Open to one side or the other, 1 or -1, or shut: 0.
        Engine::Quat Turned(float side) const;
    };
    std::vector<Leaf> m_Leaves;  // one or two
    float m_AnimationSpeed = 1;
    float m_InteractionThreshold = 0.5f;
    float m_LockedAnimationDuration = 1;
    float m_LockedAnimationRange = 18;
    Engine::Vec2 m_LockedRandomRotation{0};  // how far each rattle leans
    SoundPlayer m_DoorOpen;
    SoundPlayer m_DoorLocked;
    Engine::Ref<Engine::AudioSource> m_AudioSource;
    bool m_LetsOut = false;       // even when locked, it opens for anybody inside
    Engine::Event<bool> OnSwung;  // whether it stands open now

    bool IsOpen() const;
    /// For anybody but the player: swings it away from the person who is coming, or shuts it.
    void SetOpen(bool value, Engine::Vec3 openerForward);
    bool IsLocked() const { return m_IsLocked; }
    void SetIsLocked(bool value) { m_IsLocked = value; }
    /// For openers that aren't characters. Ignores the lock.
    void OpenClose(const Engine::SceneObject& openerPeople);
    /// Shuts it and takes it out of use, like the door of a house that now belongs to somebody else.
    void LockDoor();

    void OnWake() override;
    void OnInteract(ICharacter& character) override;
    void OnDisable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    bool IsOnCooldown() const;
    bool IsShutFor(const ICharacter& character) const;
    void Shut();
    void Begin(Engine::Sequence movement);
    /// Swings it away from the person who is coming, or shuts it.
    Engine::Sequence C_DoAnimation(Engine::Vec3 openerForward);
    Engine::Sequence Swing(float side);

    bool opens = false;  // stands open, or is on its way there

private:
    void RememberClosed();
    /// Or so close that the leaf would still hit him.
    bool IsSomebodyInTheDoorway() const;
    float SideAwayFrom(Engine::Vec3 openerForward) const;
    /// How many degrees.
    float OpenBy() const;
    void Stop();
    void SetSolid(bool value) const;
    /// Rattles.
    Engine::Sequence C_DoLockedAnimation();

    Engine::SequenceHandle movement;
    float m_NextTimeCanInteract = 0;
    bool m_IsLocked = false;
    bool knowsClosed = false;
};

}  // namespace Trekmont
