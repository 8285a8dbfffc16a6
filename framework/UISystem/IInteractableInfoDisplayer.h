#pragma once

#include <typeindex>
#include <vector>

namespace Trekmont {
class IInteractable;
}

namespace Trekmont::UISystem {

/// Describes things of some kinds while the player looks at them.
class IInteractableInfoDisplayer {
public:
    using Kinds = std::vector<std::type_index>;

    virtual ~IInteractableInfoDisplayer() = default;
    /// Their exact classes. IInteractable itself stands for whatever has no displayer of its own.
    virtual const Kinds& InteractableTypes() const = 0;
    virtual void ShowInfo(IInteractable& interactable) = 0;
    /// Before it is shown, and when the player looks from one such thing straight to another.
    virtual void UpdateInfo(IInteractable& interactable) = 0;
    virtual void SetInteractionProgress(float interactProgress) = 0;
    virtual void HideInfo() = 0;
};

}  // namespace Trekmont::UISystem
