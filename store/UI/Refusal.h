#pragma once

#include <string>

namespace Velmora::UI {

/// Tells the player why he can't do something. While a button is held, the answer isn't repeated.
class Refusal {
public:
    /// An entry of "VelmoraGeneralTable".
    static void Say(const std::string& entry, bool playWarningSound = true);
    /// The player has done something else since, so the last answer is outdated.
    static void Dismiss();
};

}  // namespace Velmora::UI
