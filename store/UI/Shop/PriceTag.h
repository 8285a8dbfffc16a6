#pragma once

#include <string>
#include <string_view>

#include "engine/text/Wording.h"

namespace Velmora::Game::PC {

/// Prices to the cent, in the format of the chosen language: "$1,234.50".
class PriceTag {
public:
    static Engine::Wording Write(double price);
    /// For a field that the player types in: "1234.50".
    static std::string WritePlain(float price);
    /// Removes from the typed text whatever doesn't fit a price: too many digits, a second point or comma, and more
    /// than two decimals.
    static std::string Tidy(std::string_view typed);
    /// 0 if there is no number in the tidied text.
    static float Read(std::string_view typed);
};

}  // namespace Velmora::Game::PC
