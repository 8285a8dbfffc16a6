#pragma once

#include <string>
#include <vector>

#include "engine/text/Wording.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}

namespace Velmora::Game::Computer::UI {

/// The shops of the town, ranked by their total earnings.
class LeaderboardUI_HWK : public ComputerWindowTab {
public:
    struct Shop {
        Engine::Wording name;
        float earned = 0;
        bool isPlayer = false;
    };
    std::vector<Shop> neighbours;
    Engine::Ref<Engine::LongList> list;

    /// "2d 5h 7m"
    static std::string FormatTime(int totalMinutes);

    void OpenUI() override;
    void OnWake() override;

private:
    void LoadRows();
    void Fill(Engine::SceneObject& row, int entry);

    std::vector<Shop> ranking;
};

}  // namespace Velmora::Game::Computer::UI
