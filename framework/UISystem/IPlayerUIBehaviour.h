#pragma once

namespace Trekmont {
class ICharacter;
}

namespace Trekmont::UISystem {

/// A part of the player's screen that needs to know the player.
class IPlayerUIBehaviour {
public:
    virtual ~IPlayerUIBehaviour() = default;
    virtual void InitBehaviour(ICharacter* player) = 0;
    virtual void OnAttachment() = 0;
    virtual void OnDetachment() = 0;
    /// Each frame while the player is ready.
    virtual void OnInterfaceUpdate() = 0;
};

}  // namespace Trekmont::UISystem
