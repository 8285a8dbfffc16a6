#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class IObjectCarryController : public virtual ICharacterModule {
public:
    virtual int CarriedObjectsCount() const = 0;
    Engine::Event<int> onCarriedCountChanged;
};

}  // namespace Trekmont
