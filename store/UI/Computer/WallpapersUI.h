/*
 * Lets the player pick a background from a list, with separate choices for computer and tablet.
 */
#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}

namespace Velmora::Game::Computer::UI {

class ComputerUI;

/// Pictures for the desktop.
class WallpapersUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;

    void SelectWallpapaer(int wallpaperIndex);

    void OpenUI() override;
    void OnWake() override;

private:
    // Refers into the player's profile, so assigning to it stores the choice.
    int& Chosen() const;
    void Fill(Engine::SceneObject& row, int entry);

    Engine::Ref<ComputerUI> computerUI;
};

}  // namespace Velmora::Game::Computer::UI
