#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/core/Ref.h"

namespace Velmora::Game::Computer::UI {

class ComputerWindowTab;

/// A tab of a window, and the window that it opens.
struct PageTabButtonSetting {
    std::string nameLocalizeTableName, nameLocalizeEntryName;
    Engine::Ref<ComputerWindowTab> panel;  // none for windows that handle their tabs themselves
    int unlockLevel = 0;                   // 0: open from the start
    std::string icon;
    Engine::Colour iconColor{};
    bool active = true;  // otherwise the tab is hidden
};

}  // namespace Velmora::Game::Computer::UI
