/*
 * Lets others read a character's hunger and its maximum, and listen for changes, but not set them.
 */
#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class IHungerManager : public virtual ICharacterModule {
public:
    virtual float Hunger() const = 0;
    virtual float MaxHunger() const = 0;
    Engine::Event<float> onHungerChanged;
};

}  // namespace Trekmont
