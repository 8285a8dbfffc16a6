#include "legacy/Utility/GameUtility.h"

#include "engine/text/NumberFormat.h"

namespace Velmora {

using Engine::Colour;

std::string GameUtility::SetColor(std::string_view text, const Colour& colour) {
    return "<color=" + colour.ToHex() + ">" + std::string(text) + "</color>";
}

std::string GameUtility::ConvertToDialoguePriceText(float price, const Colour& colour) {
    return SetColor("$" + Engine::FormatNumber(price, "#,##0"), colour);
}

}  // namespace Velmora
