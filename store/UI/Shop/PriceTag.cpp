/*
 * Writes prices as text and reads typed ones back. Read runs Tidy first, so a field's text and its
 * value obey the same limits.
 */
#include "store/UI/Shop/PriceTag.h"

#include <algorithm>

#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"

namespace Velmora::Game::PC {

Engine::Wording PriceTag::Write(double price) {
    const auto write = [price] { return Engine::FormatNumber(price, "$#,##0.00"); };
    return Engine::Wording(write);
}

std::string PriceTag::WritePlain(float price) { return Engine::FormatNumber(price, "0.00"); }

std::string PriceTag::Tidy(std::string_view typed) {
    constexpr int MostDigits = 7;  // the most that a price can store
    std::string tidy;
    int digits = 0, decimals = -1;  // -1: no point or comma yet
    for (const char letter : typed) {
        const bool isMark = letter == ',' || letter == '.';
        if (isMark && decimals >= 0) break;
        if (!isMark && (letter < '0' || letter > '9')) continue;
        if (isMark || decimals >= 0) ++decimals;
        // Decimals count as digits too. "$12.345" drops the $ and stops at the 5, giving "12.34";
        // "1234567.5" stops at the point.
        if (decimals > 2 || digits == MostDigits) break;
        if (!isMark) ++digits;
        if (isMark) tidy += Engine::Localisation::Selected().decimals;
        else tidy += letter;
    }
    return tidy;
}

float PriceTag::Read(std::string_view typed) {
    auto text = Tidy(typed);
    // Tidy writes the language's own mark; ParseNumber gets a point, and a half-typed "12." is
    // read as 12.
    std::ranges::replace(text, ',', '.');
    if (text.ends_with('.')) text.pop_back();
    double value = 0;
    return Engine::ParseNumber(text, value) ? static_cast<float>(value) : 0;
}

}  // namespace Velmora::Game::PC
