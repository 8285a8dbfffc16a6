#include "legacy/Utility/ReverseHelperZumo.h"

#include <algorithm>

#include "engine/storage/Preferences.h"
#include "engine/text/TextShaping.h"

namespace Velmora {

bool ReverseHelperZumo::IsRightToLeft() { return IsRightToLeft(Engine::Preferences::GetString(LocalePreference)); }

bool ReverseHelperZumo::IsRightToLeft(std::string_view locale) {
    constexpr std::string_view Languages[] = {"ar", "fa", "he", "ur"};
    return std::ranges::find(Languages, locale) != std::end(Languages);
}

std::string ReverseHelperZumo::RTL(std::string_view text) {
    return IsRightToLeft() ? Engine::TextShaping::ToVisual(text) : std::string(text);
}

}  // namespace Velmora
