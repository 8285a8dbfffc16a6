#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/CustomActionParams.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ICustomActionManager : public virtual ICharacterModule {
public:
    virtual bool CustomActionActive() const = 0;
    /// 0..1 of the one that runs.
    virtual float Progress() const = 0;
    Engine::Event<const CustomActionParams&> onActionStart;
    Engine::Event<> onActionEnd;
    /// Cancels the one that runs.
    virtual void StartAction(const CustomActionParams& action) = 0;
    virtual void TryCancelAction() = 0;
};

}  // namespace Trekmont
