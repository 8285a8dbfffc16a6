#pragma once

namespace Trekmont {
class ICharacter;
}

namespace Trekmont::UISystem {

class IPlayerUIBehaviour;

/// Brings the player's screen elements together with him.
class IPlayerUIBehavioursManager {
public:
    virtual ~IPlayerUIBehavioursManager() = default;
    /// At once, or as soon as the player is ready.
    virtual void AttachToPlayer(ICharacter* player) = 0;
    virtual void DetachFromPlayer(ICharacter* player) = 0;
    virtual void AddBehaviour(IPlayerUIBehaviour& behaviour) = 0;
    virtual void RemoveBehaviour(IPlayerUIBehaviour& behaviour) = 0;
};

}  // namespace Trekmont::UISystem
