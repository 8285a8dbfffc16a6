#pragma once

#include <string>
#include <string_view>

namespace Velmora {

/// Prepares texts for labels, which draw letters from left to right in the order in which they come.
class ReverseHelperZumo {
public:
    /// The language that the player chose, kept on the device.
    static constexpr const char* LocalePreference = "PLAYER_LOCALE";

    /// Every text that players read passes here once, whole. Unchanged unless the chosen language is written from the
    /// right. Tags keep their place around the letters.
    static std::string RTL(std::string_view text);
    /// Whether the player chose a language that is written from the right.
    static bool IsRightToLeft();
    static bool IsRightToLeft(std::string_view locale);

    static std::string Reverse(std::string_view text);
    /// Turns round each run in brackets: "a{xy}" becomes "a}yx{".
    static std::string ReverseSpecialCharacters(std::string_view input);
};

}  // namespace Velmora
