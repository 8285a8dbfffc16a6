#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"

namespace Engine {

struct Locale {
    std::string code;  // "en"
    std::string name;  // "English", in its own language
    bool rightToLeft = false;
    // What it writes between thousands, and before decimals.
    std::string thousands = ",", decimals = ".";
    bool dollarLast = false;    // "1 234 $"
    std::string percent = "%";  // as it stands after a number
};

/// All texts that players read, by table and entry: assets/text/<code>/<table>.json. Ready before anything wakes.
class Localisation {
public:
    /// The selected language's text, else the English one, else the entry's own name.
    static std::string Text(std::string_view table, std::string_view entry);
    static bool Has(std::string_view table, std::string_view entry);

    /// In the order in which they are offered.
    static const std::vector<Locale>& Available();
    static const Locale& Selected();
    /// The best match ("fr-CA" finds "fr"); none when there is none.
    static const Locale* Match(std::string_view code);
    /// Selects the best match; false and no change when there is none.
    static bool Select(std::string_view code);
    /// The best match for the first of the device's preferred languages that has one; none when there is none.
    static const Locale* MatchSystem();
    static inline StaticEvent<const Locale&> OnSelected;
    /// Grows with each selection, so that code that keeps a text can see whether it is still right.
    static int Selections();
};

}  // namespace Engine
