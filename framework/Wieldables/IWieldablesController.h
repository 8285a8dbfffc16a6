#pragma once

#include <algorithm>
#include <typeinfo>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class Template;
}

namespace Trekmont {

namespace WieldableSystem {
class IWieldable;
}

/// Decides what the character holds in its hands.
class IWieldablesController : public virtual ICharacterModule {
public:
    using IWieldable = WieldableSystem::IWieldable;

    using WieldableEquipCallback = Engine::Event<IWieldable*>;
    /// Raised with what is being put away; may be none.
    WieldableEquipCallback onWieldableHolsterStart;
    /// Raised with what is held from now on; may be none.
    WieldableEquipCallback onWieldableEquipped;

    virtual IWieldable* ActiveWieldable() const = 0;
    /// Between putting one thing away and holding the next.
    virtual bool IsEquipping() const = 0;
    /// The next one, from the moment when the other is being put away; may be none.
    virtual IWieldable* ComingWieldable() const = 0;
    /// Puts away what is held and takes the other; none empties the hands. False while another change is under way, and
    /// for anything that wasn't made here.
    virtual bool TryEquipWieldable(IWieldable* wieldable, float holsterSpeed) = 0;
    /// Makes one that can be equipped; it stays hidden until then. None when the template has no wieldable.
    virtual IWieldable* SpawnWieldable(const Engine::Template& wieldable) = 0;
    /// Those that were made and are still there.
    virtual const std::vector<Engine::Ref<IWieldable>>& Wieldables() const = 0;
    bool HasWieldable(const IWieldable& wieldable) const {
        return std::ranges::any_of(Wieldables(), [&](const auto& known) { return known == &wieldable; });
    }
    /// The first of exactly that class; may be none.
    template <class Kind>
    Kind* GetWieldableOfType() const {
        for (const auto& known : Wieldables()) {
            if (known && typeid(*known) == typeid(Kind)) return static_cast<Kind*>(known.Get());
        }
        return nullptr;
    }
    /// For good. False for what wasn't made here.
    virtual bool DestroyWieldable(IWieldable& wieldable) = 0;
};

}  // namespace Trekmont
