/*
 * Creates a new Guid for each call and returns its text in capitals.
 */
#include "legacy/Game/ESports/CharacterSettings.h"

#include <algorithm>
#include <cctype>

#include "framework/SaveSystem/Guid.h"

namespace Velmora::Game {

std::string CharacterSettings::GetGuid() {
    auto text = Trekmont::Guid::New().ToString();
    // Taken as unsigned char because std::toupper is undefined for negative values.
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::toupper(letter); });
    return text;
}

}  // namespace Velmora::Game
