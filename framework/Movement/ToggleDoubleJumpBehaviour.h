#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;

/// Gives a character one more jump before his feet are down again, and takes it back the next time.
class ToggleDoubleJumpBehaviour : public Engine::Component {
public:
    void ToggleDoubleJump(ICharacter& character);
};

}  // namespace Trekmont
