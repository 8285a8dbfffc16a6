#pragma once

#include <string>

namespace Velmora::UI {

/// Tells the player why something isn't done. A button that is held asks again and again, but is answered once.
class Refusal {
public:
    /// An entry of "VelmoraGeneralTable".
    static void Say(const std::string& entry, bool playWarningSound = true);
    /// He has done something since, and the last answer would speak of that.
    static void TakeBack();
};

}  // namespace Velmora::UI
