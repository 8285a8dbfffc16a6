#pragma once

#include <functional>
#include <string>

namespace Trekmont {

/// Something that takes the player some time and shows a progress bar: crafting, repairing.
struct CustomActionParams {
    CustomActionParams() = default;
    CustomActionParams(std::string name, std::string description, float duration, bool endActionWithTimer,
                       bool canCancel, std::function<void()> onComplete, std::function<void()> onCanceled);
    /// Passes 1 after the end.
    float GetProgress() const;

    float StartTime = 0;
    float EndTime = 0;
    std::string Name;
    std::string Description;
    bool EndActionWithTimer = false;  // it can be cancelled
    bool UseTimer = false;            // it ends by itself at EndTime
    std::function<void()> OnCompleteCallbacks;
    std::function<void()> OnCanceledCallbacks;
};

}  // namespace Trekmont
