#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;

namespace WieldableSystem {

/// Something to see that a part of a held item asks for: a flash, a falling shell.
class WieldableEffectBehaviour : public Engine::Component {
public:
    virtual void DoEffect(ICharacter& character) = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
