#pragma once

#include <string>
#include <string_view>

#include "engine/core/Colour.h"
#include "engine/core/Static.h"

namespace Velmora {

/// Coloured texts, and money in conversations.
class GameUtility {
public:
    /// Of money in conversations.
    inline static Engine::Static<Engine::Colour> dialoguePriceColour{Engine::Colour{0.36f, 0.66f, 0.38f}};

    /// As rich text.
    static std::string SetColor(std::string_view text, const Engine::Colour& colour);
    /// "$1,250", in the colour that money has in conversations unless another one is given.
    static std::string ConvertToDialoguePriceText(float price) {
        return ConvertToDialoguePriceText(price, dialoguePriceColour);
    }
    static std::string ConvertToDialoguePriceText(float price, const Engine::Colour& colour);
};

}  // namespace Velmora
