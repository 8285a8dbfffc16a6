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

    IWieldable* ActiveWieldable() const override { return m_ActiveWieldable.Get(); }
    bool IsEquipping() const override { return m_IsEquipping; }
    IWieldable* ComingWieldable() const override { return m_ComingWieldable.Get(); }
    bool TryEquipWieldable(IWieldable* wieldable, float holsterSpeed) override;
    IWieldable* SpawnWieldable(const Engine::Template& wieldable) override;

    const std::vector<Engine::Ref<IWieldable>>& Wieldables() const override { return m_Wieldables; }
    bool DestroyWieldable(IWieldable& wieldable) override;

    void OnDisable() override { m_IsEquipping = false; }

protected:
    void OnInitialized() override;

private:
    Engine::Sequence Equip(float holsterSpeed);

    std::vector<Engine::Ref<IWieldable>> m_Wieldables;
    Engine::Ref<IWieldable> m_Default;
    Engine::Ref<IWieldable> m_ActiveWieldable;
    Engine::Ref<IWieldable> m_ComingWieldable;
    bool m_IsEquipping = false;
};

}  // namespace Trekmont::WieldableSystem
