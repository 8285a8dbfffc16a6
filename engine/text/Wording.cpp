/*
 * Makes texts that are worked out again at each read. The constructors here store a function that
 * looks the entry up in the selected language and, when there are arguments, fills them in with
 * ICU's MessageFormat. No result is kept, so a change of language shows at the next read. Shaped
 * puts the letters into drawing order as a last step.
 */
#include "engine/text/Wording.h"

#include <unicode/msgfmt.h>

#include <algorithm>
#include <charconv>

#include "engine/core/Log.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"

namespace Engine {
namespace {

icu::Formattable ToArgument(const std::string& text) {
    int number = 0;
    const auto* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    // The whole text must be an int for plural rules to see a number: "3" is one, while "1,500"
    // stays text.
    const bool isNumber = error == std::errc() && stop == end;
    return isNumber ? icu::Formattable(number) : icu::Formattable(icu::UnicodeString::fromUTF8(text));
}

std::string Fill(const std::string& pattern, const std::vector<Wording>& arguments) {
    std::vector<icu::Formattable> values;
    for (const auto& argument : arguments) values.push_back(ToArgument(argument.Read()));
    // Asks for the digits 0 to 9 even where the language's default ones differ.
    const icu::Locale locale((Localisation::Selected().code + "@numbers=latn").c_str());
    UErrorCode error = U_ZERO_ERROR;
    const icu::MessageFormat format(icu::UnicodeString::fromUTF8(pattern), locale, error);
    icu::UnicodeString filled;
    icu::FieldPosition ignored;
    if (U_SUCCESS(error)) format.format(values.data(), static_cast<int>(values.size()), filled, ignored, error);
    // Catches a malformed pattern as well as failed formatting. The raw pattern is returned, so
    // there is still something to show.
    if (U_FAILURE(error)) {
        Log::Warning("The text \"" + pattern + "\" can't be filled in: " + u_errorName(error));
        return pattern;
    }
    std::string text;
    return filled.toUTF8String(text);
}

}  // namespace

Wording::Wording(std::string table, std::string entry)
    : read([table = std::move(table), entry = std::move(entry)] { return Localisation::Text(table, entry); }) {}

Wording::Wording(std::string table, std::string entry, std::vector<Wording> arguments)
    : read([table = std::move(table), entry = std::move(entry), arguments = std::move(arguments)] {
          return Fill(Localisation::Text(table, entry), arguments);
      }) {}

std::string Wording::Shaped() const { return read ? TextShaping::ToVisual(read()) : text; }

Wording operator+(Wording left, Wording right) {
    // Two fixed texts are joined at once and stay fixed. Otherwise the parts are joined in reading
    // order at each read, and shaped later as one text, since the order of a line depends on all
    // of it.
    if (!left.FollowsLanguage() && !right.FollowsLanguage()) return left.Read() + right.Read();
    return Wording([left = std::move(left), right = std::move(right)] { return left.Read() + right.Read(); });
}

}  // namespace Engine
