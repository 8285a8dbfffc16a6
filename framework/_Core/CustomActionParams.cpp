/*
 * Fixes an action's time span when it is built and works out its progress from the clock.
 */
#include "framework/_Core/CustomActionParams.h"

#include <utility>

#include "engine/scene/Time.h"

namespace Trekmont {

// Time runs from construction, not from StartAction. Note the crossing: canCancel fills
// EndActionWithTimer, and endActionWithTimer fills UseTimer.
CustomActionParams::CustomActionParams(std::string name, std::string description, float duration,
                                       bool endActionWithTimer, bool canCancel, std::function<void()> onComplete,
                                       std::function<void()> onCanceled)
    : StartTime(Engine::Time::Now()),
      EndTime(StartTime + duration),
      Name(std::move(name)),
      Description(std::move(description)),
      EndActionWithTimer(canCancel),
      UseTimer(endActionWithTimer),
      OnCompleteCallbacks(std::move(onComplete)),
      OnCanceledCallbacks(std::move(onCanceled)) {}

float CustomActionParams::GetProgress() const {
    // An empty span counts as done; it would otherwise divide by zero.
    if (EndTime <= StartTime) return 1;
    // For a span from 10 to 14, at 11: 1 - 3 / 4 = 0.25.
    return 1 - (EndTime - Engine::Time::Now()) / (EndTime - StartTime);
}

}  // namespace Trekmont
