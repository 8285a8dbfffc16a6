#pragma once

namespace Trekmont {
class IInteractable;
}

namespace Trekmont::UISystem {

/// Describes things of some kind while the player looks at them.
class IInteractableInfoDisplayer {
public:
    virtual ~IInteractableInfoDisplayer() = default;
    virtual bool IsFor(const IInteractable& interactable) const = 0;
    virtual void ShowInfo(IInteractable& interactable) = 0;
    /// Before it is shown, and when the player looks from one such thing straight to another.
    virtual void UpdateInfo(IInteractable& interactable) = 0;
    virtual void SetInteractionProgress(float interactProgress) = 0;
    virtual void HideInfo() = 0;
};

}  // namespace Trekmont::UISystem
