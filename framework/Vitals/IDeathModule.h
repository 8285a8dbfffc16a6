/*
 * Lets PlayerDeathHandler start the show of a death and end it on respawn, however it is done.
 */
#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ICharacter;

/// Shows a death.
class IDeathModule : public virtual ICharacterModule {
public:
    virtual void DoDeathEffects(ICharacter& character) = 0;
    virtual void DoRespawnEffects(ICharacter& character) = 0;
};

}  // namespace Trekmont
