#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;

namespace WieldableSystem {

/// A visible effect that a part of a held item sets off: a flash, a falling shell.
class WieldableEffectBehaviour : public Engine::Component {
public:
    virtual void DoEffect(ICharacter& character) = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
