#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}
namespace Velmora::Game::Computer::UI {
class ComputerUI;
}

namespace Velmora {

/// What differs from desktop to desktop.
struct DesktopLook {
    const char* leave;  // of the table "Menu"
    const char* leaveIcon;
    void (*addBalance)(Engine::SceneObject& row);
    bool showsPageIcon = false;  // beside the page's name, and a house to go back
    float iconScale = 1;
    float iconHeight = 180;  // with its name
    Engine::Vec2 iconSpacing{18, 36};
};

/// Wallpaper, icons, and a window that opens over them: below `canvas`, and within its `page`. Returns the place for
/// the windows of the applications.
Engine::SceneObject& AddDesktop(Engine::SceneObject& canvas, Engine::SceneObject& page,
                                Game::Computer::UI::ComputerUI& computer, const DesktopLook& look);

}  // namespace Velmora
