#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "store/UI/MainMenu/SystemLanguage.h"

namespace Velmora::UI {

/// Knows the two-letter codes of languages.
class LanguageInitiliaze : public Engine::Component {
public:
    std::string language;

    void UpdateLocalization() {}
    /// Empty for an unknown language.
    static std::string_view GetLanguage(SystemLanguage systemLanguage);
};

}  // namespace Velmora::UI
