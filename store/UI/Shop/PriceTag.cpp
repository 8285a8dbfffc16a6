#include "store/UI/Shop/PriceTag.h"

#include <algorithm>

#include "engine/text/NumberFormat.h"

namespace Velmora::Game::PC {

std::string PriceTag::Write(float price) {
    auto text = Engine::FormatNumber(price, "#,##0.00");
    for (char& letter : text) letter = letter == ',' ? '.' : letter == '.' ? ',' : letter;
    return text;
}

std::string PriceTag::WritePlain(float price) {
    auto text = Engine::FormatNumber(price, "0.00");
    std::ranges::replace(text, '.', ',');
    return text;
}

std::string PriceTag::Tidy(std::string_view typed) {
    std::string tidy;
    int decimals = -1;  // no comma yet
    for (const char letter : typed) {
        const bool isComma = letter == ',' || letter == '.';
        if (isComma && decimals >= 0) break;
        if (!isComma && (letter < '0' || letter > '9')) continue;
        if (isComma || decimals >= 0) ++decimals;
        if (decimals > 2) break;
        tidy += isComma ? ',' : letter;
    }
    return tidy;
}

float PriceTag::Read(std::string_view typed, float present) {
    auto text = Tidy(typed);
    std::ranges::replace(text, ',', '.');
    if (text.ends_with('.')) text.pop_back();
    double value = present;
    Engine::ParseNumber(text, value);
    return static_cast<float>(value);
}

}  // namespace Velmora::Game::PC
