#pragma once

#include <string>
#include <string_view>

#include "engine/text/Wording.h"

namespace Velmora::Game::PC {

/// Prices to the cent, with the marks of the chosen language: "$1,234.50".
class PriceTag {
public:
    static Engine::Wording Write(double price);
    /// For a field that the player types in: "1234.50".
    static std::string WritePlain(float price);
    /// What is left of a text that is being typed: no more digits than a price keeps, one point or comma, and at most
    /// two digits after it.
    static std::string Tidy(std::string_view typed);
    /// 0 when the tidied text says nothing.
    static float Read(std::string_view typed);
};

}  // namespace Velmora::Game::PC
