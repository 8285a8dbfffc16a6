/*
 * Builds texts for labels and conversations, turns lists of vectors into text and back, and cuts a
 * sprite out of its picture. Prices pass from ConvertToDialoguePriceText through SetColor, which
 * wraps them in a colour tag. ConvertStringToVectorList reads the format that
 * ConvertVectorListToString writes: commas within a vector, a semicolon after each.
 */
#include "legacy/Utility/GameUtility.h"

#include <unicode/uchar.h>
#include <unicode/unistr.h>

#include <algorithm>
#include <sstream>

#include "engine/render/Texture.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Rect.h"

namespace Velmora {

using Engine::Colour;
using Engine::FormatNumber;

std::string GameUtility::SetColor(std::string_view text, const Colour& colour) {
    return "<color=" + ColorToHex(colour) + ">" + std::string(text) + "</color>";
}

std::string GameUtility::ConvertToDialoguePriceText(float price, const Colour& colour) {
    return SetColor(Engine::FormatDollars(price).Read(), colour);
}

std::string GameUtility::GetMoneyValueK(int value) {
    // At least one decimal and at most two: 1000 gives "1.0K" and 1250 gives "1.25K".
    auto text = value < 1000 ? FormatNumber(value, "$0") : FormatNumber(value / 1000.0, "0.0#K");
    // A language with a decimal comma would give "1,5K"; neither format groups digits, so a comma
    // can't be anything else.
    std::ranges::replace(text, ',', '.');
    return text;
}

std::string GameUtility::MakeBigFirstLetters(std::string_view text) {
    // For blank text the search finds nothing, and npos plus one wraps to 0, which leaves an empty
    // string.
    std::istringstream words{std::string(text.substr(0, text.find_last_not_of(" \t\r\n") + 1))};
    words >> std::ws;
    std::string result;
    for (std::string word; std::getline(words, word, ' ');) {
        if (word.empty()) continue;
        auto letters = icu::UnicodeString::fromUTF8(word);
        const auto first = letters.char32At(0);
        // A letter outside the basic plane takes two UTF-16 units, and both must be replaced.
        letters.replace(0, U16_LENGTH(first), u_toupper(first));
        if (!result.empty()) result += ' ';
        letters.toUTF8String(result);
    }
    return result;
}

std::string GameUtility::ConvertVectorListToString(const std::vector<Engine::Vec3>& vectors) {
    std::string data;
    for (const auto& vector : vectors) {
        data += FormatNumber(vector.x) + ',' + FormatNumber(vector.y) + ',' + FormatNumber(vector.z) + ';';
    }
    return data;
}

std::vector<Engine::Vec3> GameUtility::ConvertStringToVectorList(std::string_view data) {
    std::vector<Engine::Vec3> vectors;
    std::istringstream pieces{std::string(data)};
    for (std::string piece; std::getline(pieces, piece, ';');) {
        std::istringstream numbers(piece);
        std::string number;
        Engine::Vec3 vector{0};
        int axis = 0;
        for (double value = 0; axis < 3 && std::getline(numbers, number, ','); ++axis) {
            if (!Engine::ParseNumber(number, value)) break;
            vector[axis] = static_cast<float>(value);
        }
        // Pieces with fewer than three readable numbers are dropped: "1,2,3;4,5;" gives one
        // vector.
        if (axis == 3) vectors.push_back(vector);
    }
    return vectors;
}

std::shared_ptr<Engine::Texture> GameUtility::SpriteToTexture(const Engine::Texture& sprite, const Engine::Area& rect) {
    using Engine::ToInt;
    const auto size = rect.Size();
    return sprite.Copy(ToInt(rect.min.x), ToInt(rect.min.y), ToInt(size.x), ToInt(size.y));
}

}  // namespace Velmora
