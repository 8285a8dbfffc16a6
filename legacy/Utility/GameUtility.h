#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Static.h"

namespace Engine {
class Texture;
struct Area;
}  // namespace Engine

namespace Velmora {

/// Small helpers for texts.
class GameUtility {
public:
    /// Colours sums of money in conversations.
    inline static Engine::Static<Engine::Colour> dialoguePriceColour{Engine::Colour{0.36f, 0.66f, 0.38f}};

    static std::string ColorToHex(const Engine::Colour& colour) { return colour.ToHex(); }
    /// As rich text.
    static std::string SetColor(std::string_view text, const Engine::Colour& colour);
    /// "$1,250", by default in the colour of money in conversations.
    static std::string ConvertToDialoguePriceText(float price) {
        return ConvertToDialoguePriceText(price, dialoguePriceColour);
    }
    static std::string ConvertToDialoguePriceText(float price, const Engine::Colour& colour);
    /// 1500 -> "1.5K", 999 -> "$999". With a decimal point in every language, for small labels.
    static std::string GetMoneyValueK(int value);
    /// "hello  big world" -> "Hello Big World".
    static std::string MakeBigFirstLetters(std::string_view text);

    /// "1,2.5,3;" for each vector.
    static std::string ConvertVectorListToString(const std::vector<Engine::Vec3>& vectors);
    static std::vector<Engine::Vec3> ConvertStringToVectorList(std::string_view data);

    /// The part of the picture that a sprite shows, as a new picture. `rect` is in pixels from the top left; fractions
    /// are cut off.
    static std::shared_ptr<Engine::Texture> SpriteToTexture(const Engine::Texture& sprite, const Engine::Area& rect);
};

}  // namespace Velmora
