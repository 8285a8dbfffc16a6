#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace BuildingSystem {
struct CarriableDefinition;
}

/// A stack of building material in the arms, all of one kind.
class IObjectCarryController : public virtual ICharacterModule {
public:
    using CarriableDefinition = BuildingSystem::CarriableDefinition;

    Engine::Event<> onObjectCarryStart;
    Engine::Event<> onObjectCarryEnd;
    Engine::Event<int> onCarriedCountChanged;

    /// The kind that is carried, or was last; may be none.
    virtual const CarriableDefinition* CarriedObject() const = 0;
    virtual int CarriedObjectsCount() const = 0;
    virtual bool TryCarryObject(const CarriableDefinition* definition) = 0;
    virtual void DropCarriedObjects(int amount) = 0;
    /// Puts one into the unfinished piece ahead.
    virtual void UseCarriedObject() = 0;
};

}  // namespace Trekmont
