#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// On the player: in spring shoes he can jump once more in the air, and lands softly.
class SpringShoes : public Engine::Component {
public:
    bool AreWorn() const { return areWorn; }

    void OnEnable() override;

private:
    /// Whether he has just put them on or taken them off.
    bool Update();
    void Tell() const;

    bool areWorn = false;
};

}  // namespace Velmora
