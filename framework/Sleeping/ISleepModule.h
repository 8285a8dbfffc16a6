#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ISleepingPlace;

/// Shows how a character lies down and gets up again.
class ISleepModule : public virtual ICharacterModule {
public:
    virtual void DoSleepEffects(const ISleepingPlace& sleepingPlace, float duration) = 0;
    virtual void DoWakeUpEffects(float duration) = 0;
};

}  // namespace Trekmont
