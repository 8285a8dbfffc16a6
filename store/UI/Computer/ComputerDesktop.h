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
    bool isSmall = false;  // a small window on the desktop, without the bar
    std::function<void()> start{};
    std::string clickedEvent{};  // event to count, if any
    bool active = true;          // otherwise it has neither icon nor window
};

}  // namespace Velmora::Game::Computer::UI
