/*
 * Reads the stored locale to decide whether text needs visual order, and leaves other text
 * unchanged. The two reversing methods work on the text alone, whatever the locale.
 */
#include "legacy/Utility/ReverseHelperZumo.h"

#include <unicode/unistr.h>

#include <algorithm>

#include "engine/storage/Preferences.h"
#include "engine/text/TextShaping.h"

namespace Velmora {

bool ReverseHelperZumo::IsRightToLeft() { return IsRightToLeft(Engine::Preferences::GetString(LocalePreference)); }

bool ReverseHelperZumo::IsRightToLeft(std::string_view locale) {
    constexpr std::string_view Languages[] = {"ar", "fa", "he", "ur"};
    // The whole string must match: "he" counts, "he-IL" doesn't.
    return std::ranges::find(Languages, locale) != std::end(Languages);
}

std::string ReverseHelperZumo::RTL(std::string_view text) {
    return IsRightToLeft() ? Engine::TextShaping::ToVisual(text) : std::string(text);
}

std::string ReverseHelperZumo::Reverse(std::string_view text) {
    std::string reversed;
    icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())}).reverse().toUTF8String(reversed);
    return reversed;
}

std::string ReverseHelperZumo::ReverseSpecialCharacters(std::string_view input) {
    constexpr std::string_view Opening = "[{<", Closing = "]}>";
    std::string result;
    while (!input.empty()) {
        const auto begin = std::min(input.find_first_of(Opening), input.size());
        result += input.substr(0, begin);
        input.remove_prefix(begin);
        if (input.empty()) break;
        const auto end = input.find(Closing[Opening.find(input.front())]);
        // An opening bracket without its partner counts as a part of length 1, so "a<b" comes out
        // unchanged. At least one byte is removed either way, which lets the loop end.
        const auto length = end == input.npos ? 1 : end + 1;
        result += Reverse(input.substr(0, length));
        input.remove_prefix(length);
    }
    return result;
}

}  // namespace Velmora
