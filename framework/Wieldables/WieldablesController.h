#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::WieldableSystem {

/// One thing at a time: what is held is put away, and only then the next one comes up.
class WieldablesController : public CharacterBehaviour, public IWieldablesController {
public:
    Engine::Ref<Engine::SceneObject> m_Hands;  // what is held hangs below it

    Wieldable* ActiveWieldable() const override { return m_ActiveWieldable.Get(); }
    bool IsEquipping() const override { return m_IsEquipping; }
    bool TryEquipWieldable(Wieldable* wieldable, float holsterSpeed) override;
    Wieldable* SpawnWieldable(const Engine::Template& wieldable) override;

    void OnDisable() override { m_IsEquipping = false; }

private:
    Engine::Sequence Equip(Engine::Ref<Wieldable> next, float holsterSpeed);

    Engine::Ref<Wieldable> m_ActiveWieldable;
    bool m_IsEquipping = false;
};

}  // namespace Trekmont::WieldableSystem
