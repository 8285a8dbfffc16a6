#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class SolidText;
}

namespace Velmora::Game {

/// Solid letters that show the shop's name as the player designed it.
class OfficeSignLoader : public Engine::Component {
public:
    inline static Engine::StaticEvent<const std::string&, float, float, const Engine::Colour&, const Engine::Colour&>
        LoadOfficeSignSettingsEvent;  // text, spacing, font size, colours of faces and sides

    /// For a sign on an inside wall, which keeps its own size, place and colours.
    bool onlyName = false;

    void UpdateTabelaSettings(const std::string& text, float spaceValue, float fontSizeValue,
                              const Engine::Colour& faceColor, const Engine::Colour& sideColor);

    void OnWake() override;
    void OnEnable() override;

private:
    Engine::Ref<Engine::SolidText> dynamicTextElement;
};

}  // namespace Velmora::Game
