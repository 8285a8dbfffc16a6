#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

/// The base of what follows a held item: how it sways, how it kicks, what it does to the view. T is the class itself.
///
///     class Recoil : public TMQWieldableEventsListener<Recoil> {
///         struct Kick { std::vector<std::string> m_EventNames; float strength; };
///         std::vector<Kick> kicks;
///         void OnWake() override { Base::OnWake(); ListenEach(kicks, &Recoil::Act); }
template <class T>
class TMQWieldableEventsListener : public Engine::Component {
public:
    /// The one whose item came into the hands last. All events act on it.
    inline static Engine::Ref<T> Instance;

    /// None before the item is first held.
    ICharacter* Character() const { return m_Character.Get(); }
    WieldableSystem::IWieldable* Wieldable() const { return m_Wieldable.Get(); }

    void OnWake() override {
        m_Wieldable = Owner().template GetInParents<WieldableSystem::IWieldable>();
        m_Wieldable->onEquippingStarted.Add(this, [this] { Equip(); });
        m_Wieldable->onHolsteringStarted.Add(this, [this](float speed) { OnWieldableHolstered(speed); });
    }
    void OnDestroy() override { Instance = nullptr; }

protected:
    using Base = TMQWieldableEventsListener;

    virtual void OnWieldableEquipped() {}
    virtual void OnWieldableHolstered(float /*holsterSpeed*/) {}
    /// The item is held for the first time, or by somebody else than before.
    virtual void OnInitialized(ICharacter&) {}

    /// Call it once the records are complete. Their `m_EventNames` say which events they act on.
    template <class Record>
    void ListenEach(const std::vector<Record>& records, void (T::*act)(const Record&, float)) {
        for (const auto& record : records) {
            Listen(record.m_EventNames, [&record, act](T& held, float value) { (held.*act)(record, value); });
        }
    }
    template <class Act>
    void Listen(const std::vector<std::string>& eventNames, Act act) {
        for (const auto& name : eventNames) {
            TMQEventHandler::Listen(*this, name, [act](float value) {
                if (Instance) act(*Instance, value);
            });
        }
    }

private:
    void Equip() {
        Instance = static_cast<T&>(*this);
        auto* character = m_Wieldable->Character();
        if (m_Character != character && character) {
            OnInitialized(*character);
            m_Character = character;
        }
        OnWieldableEquipped();
    }

    Engine::Ref<ICharacter> m_Character;
    Engine::Ref<WieldableSystem::IWieldable> m_Wieldable;
};

}  // namespace Trekmont::WieldableSystem
