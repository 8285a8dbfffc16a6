/*
 * Owns the swap between wieldables, one at a time. SpawnWieldable() makes them hidden and lists
 * them, and TryEquipWieldable() accepts only listed ones. Equip() then runs over several frames:
 * it holsters the old one, waits, shows the new one and tells the listeners. Where nothing else is
 * wanted, the default wieldable steps in if there is one.
 */
#include "framework/Wieldables/WieldablesController.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/Wieldables/IWieldable.h"

namespace Trekmont::WieldableSystem {

using Engine::SceneObject;

void WieldablesController::OnInitialized() {
    if (!m_DefaultWieldable) return;
    m_Default = SpawnWieldable(*m_DefaultWieldable);
    TryEquipWieldable(nullptr, 1);
}

IWieldable* WieldablesController::SpawnWieldable(const Engine::Template& wieldable) {
    auto& character = *Character();
    // Its own abilities know the character before anything wakes.
    const auto bind = [&](SceneObject& object) {
        for (auto* behaviour : object.GetAllInChildren<CharacterBehaviour>(Engine::Inactive::Include)) {
            behaviour->InititalizeBehaviour(character);
        }
    };
    auto& object = wieldable.Make({0, 0, 0}, Engine::NoRotation, m_Hands.Get(), bind);
    object.SetLocalPosition({0, 0, 0});
    object.SetLocalRotation(Engine::NoRotation);
    auto* made = object.Get<IWieldable>();
    // A template without a wieldable leaves nothing behind, and the caller gets null.
    if (!made) {
        object.Destroy();
        return nullptr;
    }
    made->SetWielder(character);
    made->AudioPlayer = character.AudioPlayer();
    made->RayGenerator = object.GetInChildren<IRayGenerator>(Engine::Inactive::Include);
    made->SetVisibility(false);
    m_Wieldables.emplace_back(made);
    return made;
}

bool WieldablesController::DestroyWieldable(IWieldable& wieldable) {
    if (!HasWieldable(wieldable)) return false;
    if (m_ActiveWieldable == &wieldable) {
        wieldable.OnHolster(10);
        wieldable.SetVisibility(false);
        m_ActiveWieldable = nullptr;
        onWieldableEquipped(nullptr);
    }
    // A swap that is already waiting then falls back to the default.
    if (m_ComingWieldable == &wieldable) m_ComingWieldable = nullptr;
    std::erase_if(m_Wieldables, [&](const auto& known) { return known == &wieldable; });
    constexpr float LastSounds = 1;  // seconds
    // The wieldable leaves the list at once but its object lives a second longer. It may be gone
    // by then for another reason, hence the check.
    After(LastSounds, [gone = Engine::Ref<SceneObject>(wieldable.Object())] {
        if (gone) gone->Destroy();
    });
    return true;
}

// Null asks for the default. A refused request is not queued, so callers that still want it must
// ask again.
bool WieldablesController::TryEquipWieldable(IWieldable* wieldable, float holsterSpeed) {
    if (m_IsEquipping || (wieldable && !HasWieldable(*wieldable))) return false;
    m_ComingWieldable = wieldable ? Engine::Ref<IWieldable>(wieldable) : m_Default;
    StartSequence(Equip(holsterSpeed));
    return true;
}

Engine::Sequence WieldablesController::Equip(float holsterSpeed) {
    m_IsEquipping = true;
    const auto previous = m_ActiveWieldable;
    onWieldableHolsterStart(previous.Get());
    float wait = 0;
    if (previous) {
        // A holster time of 0.5 at speed 1.6 waits about 0.31 seconds. The lower limit also keeps
        // a speed of 0 from dividing by zero.
        const float speed = std::clamp(holsterSpeed, 0.1f, 10.0f);
        wait = previous->HolsterDuration() / speed;
        previous->OnHolster(speed);
    }
    co_await Engine::Seconds(wait);

    if (previous) previous->SetVisibility(false);
    // Read only after the wait, because DestroyWieldable() may have cleared it in the meantime.
    const auto next = m_ComingWieldable ? m_ComingWieldable : m_Default;
    if (next) {
        next->SetVisibility(true);
        next->OnEquip();
    }
    m_ActiveWieldable = next;
    // The swap still counts as running here, so a listener that calls TryEquipWieldable() from
    // this event is refused.
    onWieldableEquipped(next.Get());
    m_IsEquipping = false;
}

}  // namespace Trekmont::WieldableSystem
