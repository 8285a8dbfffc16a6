#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick {
class FaceCard;
}

namespace Hollwick::PlayerWorkers {

struct CleanerSetting;

/// The cleaning company's page: its people, and the houses that a free cleaner can be sent to.
class CleanerUI : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::Label> globalXpText;
    Engine::Ref<Engine::SceneObject> cleanersPage, housesPage;
    Engine::Ref<Engine::LongList> cleaners, houses;
    Engine::Ref<Engine::Label> chosenText;
    Engine::Ref<Engine::Button> backButton;  // from the list of houses

    void OpenUI() override;
    bool TryGoBack() override;
    void Refresh();

    void OnWake() override;
    void OnEnable() override;

private:
    void Choose(const CleanerSetting* cleaner);
    void FillCleaner(FaceCard& card, int entry);
    void FillHouse(Trekmont::UISystem::CardRow& row, int entry);
    void UnlockButtonClick(const CleanerSetting& cleaner);
    void CleanHouseBuyButtonClicked(int houseNo);

    const CleanerSetting* chosen = nullptr;  // the cleaner to be sent to a house
    std::vector<int> houseNumbers;           // the dirtiest first
};

}  // namespace Hollwick::PlayerWorkers
