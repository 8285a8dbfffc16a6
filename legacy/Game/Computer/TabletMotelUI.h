#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick {

/// The motel's books, for a player who owns the motel.
class TabletMotelUI : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<ComputerWindowTab> books;
    Engine::Ref<Engine::SceneObject> noHaveMotelText;

    void OpenUI() override;
};

}  // namespace Hollwick
