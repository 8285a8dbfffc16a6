#pragma once

#include <string>
#include <string_view>

namespace Velmora {

/// Prepares texts for labels, which always draw letters from left to right.
class ReverseHelperZumo {
public:
    /// The language that the player chose, kept on the device.
    static constexpr const char* LocalePreference = "PLAYER_LOCALE";

    /// Every text that players read passes through here once, complete. It changes only if the chosen language is
    /// written from right to left. Tags keep their place around the letters.
    static std::string RTL(std::string_view text);
    /// Whether the player's language is written from right to left.
    static bool IsRightToLeft();
    static bool IsRightToLeft(std::string_view locale);

    static std::string Reverse(std::string_view text);
    /// Reverses each part in brackets: "a{xy}" becomes "a}yx{".
    static std::string ReverseSpecialCharacters(std::string_view input);
};

}  // namespace Velmora
