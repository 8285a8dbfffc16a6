#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "store/UI/MainMenu/SystemLanguage.h"

namespace Velmora::UI {

/// Knows the two letters that stand for a language.
class LanguageInitiliaze : public Engine::Component {
public:
    std::string language;

    void UpdateLocalization() {}
    /// Empty for an unknown one.
    static std::string_view GetLanguage(SystemLanguage systemLanguage);
};

}  // namespace Velmora::UI
