/*
 * Finds a language's code by using the enum value as an index, so the table must keep the enum's
 * order: French is 14, and entry 14 is "fr".
 */
#include "store/UI/MainMenu/LanguageInitiliaze.h"

namespace Velmora::UI {

std::string_view LanguageInitiliaze::GetLanguage(SystemLanguage systemLanguage) {
    constexpr std::string_view Codes[] = {
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi",
        "fr", "de", "el", "he", "hu", "is", "id", "it", "ja", "ko", "lv", "lt", "no", "pl",
        "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    };
    // Unknown comes last, so its value is the number of languages. This catches a missing code,
    // but not two swapped ones.
    static_assert(std::size(Codes) == static_cast<std::size_t>(SystemLanguage::Unknown));
    const auto index = static_cast<std::size_t>(systemLanguage);
    // Unknown is one past the end and gets the empty result.
    return index < std::size(Codes) ? Codes[index] : std::string_view();
}

}  // namespace Velmora::UI
