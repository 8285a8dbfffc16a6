#pragma once

#include <functional>
#include <string>

#include "engine/core/Colour.h"
#include "engine/core/Ref.h"

namespace Velmora::Game::Computer::UI {

class ComputerWindowTab;

/// An application: its icon on the desktop, and its window.
struct ComputerDesktop {
    std::string nameLocalizeTableName, nameLocalizeEntryName;
    std::string icon;
    Engine::Colour colour;
    Engine::Ref<ComputerWindowTab> panel;  // none: `start` does something else
    Engine::Colour iconColour{1, 1, 1};
    bool isSmall = false;  // lies on the desktop, without the bar above
    std::function<void()> start{};
    std::string clickedEvent{};  // what is counted, if anything
    bool active = true;          // else there is neither icon nor window
};

}  // namespace Velmora::Game::Computer::UI
