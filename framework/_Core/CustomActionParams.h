#pragma once

#include <functional>

namespace Trekmont {

/// Something that takes the player some time, and that he can break off: crafting, repairing.
struct CustomActionParams {
    CustomActionParams() = default;
    CustomActionParams(float duration, std::function<void()> onComplete, std::function<void()> onCanceled);
    /// Passes 1 after the end.
    float GetProgress() const;

    float StartTime = 0;
    float EndTime = 0;
    std::function<void()> OnCompleteCallbacks;
    std::function<void()> OnCanceledCallbacks;
};

}  // namespace Trekmont
