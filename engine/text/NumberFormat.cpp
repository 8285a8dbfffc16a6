/*
 * Writes numbers by pattern, working on their shortest decimal digits, so that rounding goes by
 * what a person would read. Format takes the pattern apart, turns the absolute value into a
 * Decimal, rounds it, and then writes whole digits, separators and decimals between the pattern's
 * own texts, with the sign in front of everything. Separators and the dollar's place come from the
 * selected locale at the time of the call, so a kept result doesn't follow a change of language.
 * The pattern-less float overload and ParseNumber don't use the locale.
 */
#include "engine/text/NumberFormat.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdlib>

#include "engine/text/Localisation.h"
#include "engine/text/Wording.h"

namespace Engine {
namespace {

/// What a pattern asks for.
struct Pattern {
    // Views into the pattern or into literals, so the pattern's text must outlive this.
    std::string_view before, after;  // text around the number
    int leastWhole = 0;
    int leastDecimals = 0;
    int mostDecimals = 0;
    bool grouped = false;

    explicit Pattern(std::string_view text) {
        if (text.starts_with('F')) {
            // "F2" asks for exactly two decimals. A lone "F" leaves the 0 in place, as from_chars
            // writes nothing when it fails.
            std::from_chars(text.data() + 1, text.data() + text.size(), mostDecimals);
            leastWhole = 1;
            leastDecimals = mostDecimals;
            return;
        }
        // A pattern without 0 or # becomes `before` as a whole. "$#,##0" splits into "$", the
        // number part "#,##0" and an empty `after`.
        const auto begin = std::min(text.find_first_of("0#"), text.size());
        const auto end = std::min(text.find_first_not_of("0#,.", begin), text.size());
        before = text.substr(0, begin);
        after = text.substr(end);
        const auto number = text.substr(begin, end - begin);
        const auto point = std::min(number.find('.'), number.size());
        const auto whole = number.substr(0, point);
        const auto decimals = number.substr(std::min(point + 1, number.size()));
        grouped = whole.find(',') != whole.npos;
        // Digits are required from the first 0 up to the point, and from the point to the last 0.
        for (const char sign : whole) leastWhole += sign == '0' || (sign == '#' && leastWhole > 0);
        mostDecimals = static_cast<int>(decimals.size());
        // "0.0#K" has the decimals "0#": at most 2, at least 1. Without a 0, rfind gives npos, and
        // adding 1 wraps around to 0.
        leastDecimals = static_cast<int>(decimals.rfind('0') + 1);
    }
};

/// A number as its shortest decimal digits: 0.digits x 10^point.
struct Decimal {
    // 1500 is "15" with point 4, and 0.05 is "5" with point -1. Empty digits, which rounding down
    // can leave, stand for zero.
    std::string digits;
    int point = 0;

    template <class Float>
    explicit Decimal(Float positive) {
        // Filled with zeros because to_chars writes no terminator and atoi below needs one.
        char text[40] = {};
        std::to_chars(text, std::end(text), positive, std::chars_format::scientific);
        const char* at = text;
        for (; *at != 'e'; ++at) {
            if (*at != '.') digits += *at;
        }
        point = std::atoi(at + 1) + 1;
    }

    void Round(int decimals) {
        // How many digits stay. 2.675 to 2 decimals: "2675", point 1, so 3 stay; the next digit is
        // 5, and "267" becomes "268".
        const int kept = point + decimals;
        if (kept >= static_cast<int>(digits.size())) return;
        // Below 0, the number is less than a tenth of the last place kept, so it can't round up.
        const bool up = kept >= 0 && digits[static_cast<std::size_t>(kept)] >= '5';
        digits.resize(static_cast<std::size_t>(std::max(kept, 0)));
        if (!up) return;
        while (!digits.empty() && digits.back() == '9') digits.pop_back();
        // All the kept digits were nines, or none were kept: 9.99 to 1 decimal becomes "1" with
        // point 2, which is 10.0.
        if (digits.empty()) {
            digits = "1";
            ++point;
        } else {
            ++digits.back();
        }
    }
    /// The digit worth 10^place.
    char At(int place) const {
        // Place 0 is the ones, -1 the tenths. Places outside the digits are zeros: "15" with point
        // 4 gives 1, 5, 0, 0 for places 3 to 0.
        const int index = point - 1 - place;
        return index >= 0 && index < static_cast<int>(digits.size()) ? digits[static_cast<std::size_t>(index)] : '0';
    }
    bool IsZero() const { return digits.find_first_not_of('0') == digits.npos; }
};

template <class Float>
std::string Format(Float value, std::string_view text) {
    Pattern pattern(text);
    const auto& language = Localisation::Selected();
    // Moves the sign if it is all the text on its side. The no-break space keeps it on the
    // amount's line.
    if (language.dollarLast && (pattern.before == "$" || pattern.after == "$")) {
        pattern.before = "";
        pattern.after = "\u00A0$";
    }
    std::string result(pattern.before);
    // Has to come before Decimal, which looks for an "e" that the text of infinity or NaN lacks.
    if (!std::isfinite(value)) return result + "?" + std::string(pattern.after);

    Decimal number(std::abs(value));
    number.Round(pattern.mostDecimals);
    // A number rounded to zero has no whole digits of its own, so just those that the pattern
    // requires are written.
    const int whole = std::max(number.IsZero() ? 0 : number.point, pattern.leastWhole);
    for (int place = whole - 1; place >= 0; --place) {
        result += number.At(place);
        if (pattern.grouped && place > 0 && place % 3 == 0) result += language.thousands;
    }
    // Drops zeros that the pattern leaves optional: 1.5 by "0.0##" starts at 3 decimals and ends
    // at 1.
    int decimals = pattern.mostDecimals;
    while (decimals > pattern.leastDecimals && number.At(-decimals) == '0') --decimals;
    if (decimals > 0) result += language.decimals;
    for (int place = 1; place <= decimals; ++place) result += number.At(-place);
    // Decided after rounding, so -0.4 by "0" is "0" and not "-0".
    const bool negative = value < 0 && !number.IsZero();
    return (negative ? "-" : "") + result + std::string(pattern.after);
}

}  // namespace

std::string FormatNumber(double value, std::string_view pattern) { return Format(value, pattern); }
template <std::same_as<float> Float>
std::string FormatNumber(Float value, std::string_view pattern) {
    return Format(value, pattern);
}
template std::string FormatNumber(float, std::string_view);

std::string FormatNumber(float value) {
    char text[64];
    const auto end = std::to_chars(text, std::end(text), value + 0.0f, std::chars_format::fixed).ptr;  // -0 is 0
    return {text, end};
}

std::string PadNumber(int value, int digits) {
    // At least one digit, as an empty pattern would write nothing for 0. Longer numbers keep all
    // their digits: 123 padded to 2 is "123".
    return FormatNumber(value, std::string(static_cast<std::size_t>(std::max(digits, 1)), '0'));
}

std::string FormatMoney(double amount) { return FormatNumber(amount, "#,##0"); }

Wording FormatDollars(double amount) {
    // Formats at each read, so the amount follows the language.
    return Wording([amount] { return FormatNumber(amount, "$#,##0"); });
}

std::string FormatPercent(double percent, std::string_view pattern) {
    return FormatNumber(percent, pattern) + Localisation::Selected().percent;
}

bool ParseNumber(std::string_view text, double& value) {
    double parsed = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), parsed);
    // "12 " stops before the end and "inf" isn't finite, so both fail. `value` is written after
    // all checks.
    if (error != std::errc{} || end != text.data() + text.size() || !std::isfinite(parsed)) return false;
    value = parsed;
    return true;
}

}  // namespace Engine
