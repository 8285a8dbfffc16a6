#pragma once

#include "engine/scene/Component.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

/// One ability of a character, on its object or below it. The character binds it when it wakes.
class CharacterBehaviour : public Engine::Component {
public:
    void InititalizeBehaviour(ICharacter& character);
    bool IsInitialized() const { return initialized; }

    /// The character it belongs to; before it is bound, the nearest one above it.
    ICharacter* Character() const;

    template <ModuleInterface M>
    M* GetModule() const {
        return m_Character->GetModule<M>();
    }

    template <ModuleInterface M>
    M& Module() const {
        return m_Character->Module<M>();
    }

    template <ModuleInterface M>
    bool TryGetModule(M*& module) const {
        return m_Character->TryGetModule(module);
    }

protected:
    /// The ability's set-up. Every module of the character can be found by now, but some may not be set up yet.
    virtual void OnInitialized() {}

private:
    mutable Engine::Ref<ICharacter> m_Character;
    bool initialized = false;
};

}  // namespace Trekmont
