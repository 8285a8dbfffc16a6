#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::WieldableSystem {

/// One thing at a time: what is held is put away, and only then the next one comes up.
class WieldablesController : public CharacterBehaviour, public IWieldablesController {
public:
    Engine::Ref<Engine::SceneObject> m_Hands;  // what is held hangs below it

    Engine::Ref<const Engine::Template> m_DefaultWieldable;  // in hands that are empty otherwise; may be none

    Wieldable* ActiveWieldable() const override { return m_ActiveWieldable.Get(); }
    bool IsEquipping() const override { return m_IsEquipping; }
    bool TryEquipWieldable(Wieldable* wieldable, float holsterSpeed) override;
    Wieldable* SpawnWieldable(const Engine::Template& wieldable) override;

    const std::vector<Engine::Ref<Wieldable>>& Wieldables() const override { return m_Wieldables; }
    bool DestroyWieldable(Wieldable& wieldable) override;

    void OnDisable() override { m_IsEquipping = false; }

protected:
    void OnInitialized() override;

private:
    Engine::Sequence Equip(Engine::Ref<Wieldable> next, float holsterSpeed);

    std::vector<Engine::Ref<Wieldable>> m_Wieldables;
    Engine::Ref<Wieldable> m_Default;
    Engine::Ref<Wieldable> m_ActiveWieldable;
    bool m_IsEquipping = false;
};

}  // namespace Trekmont::WieldableSystem
