#include "legacy/Game/Tutorial/VisualTutorialUI.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

constexpr float Stage = 0.2f, FadesIn = 0.25f;

}  // namespace

void VisualTutorialUI::OnWake() {
    if (!Instance) Instance = this;
}

/// Whatever tells that the player has something new.
void VisualTutorialUI::OnEnable() {
    const auto explain = [this](auto& moment, VisualTutorialType type) {
        WhileEnabled(moment, [this, type](auto&&...) { OpenUI(type); });
    };
    explain(CarStore::OnBought, VisualTutorialType::CarBoot);
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, [this](int id) {
        const auto* bought = GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(id);
        if (bought && bought->storeListType != ListHouseFurnitureItemTypes::FarmItem)
            OpenUI(VisualTutorialType::Furnishing);
    });
    WhileEnabled(HandWheelUI_Input::OnTaken, [this](const HandToolInfo* tool) {
        if (tool && tool->lesson) OpenUI(*tool->lesson);
    });
    WhileEnabled(Velmora::EventManager::PlayerPurchasedHouse, [this](int houseNo) {
        if (houseNo != HouseMarket::Instance->homeNo) OpenUI(VisualTutorialType::Letting);
    });
}

void VisualTutorialUI::OpenUI(VisualTutorialType type) {
    const bool isKnown = Velmora::Game::PlayerDatabase::Instance()->tutorialData.Seen(type);
    if (!isKnown && std::ranges::find(waiting, type) == waiting.end()) waiting.push_back(type);
}

void VisualTutorialUI::OnFrame() {
    if (waiting.empty()) return GreetNewcomer();
    if (IsOpen()) {
        nextTutorialStageTimer += Engine::Time::UnscaledDelta();
        ShowStages();
    } else if (IsViewFree()) {
        Fill();
        Open();
    }
}

void VisualTutorialUI::GreetNewcomer() {
    constexpr float Stroll = 15;  // metres
    const auto* player = Trekmont::Player::LocalPlayer();
    if (hasGreeted || !player || !IsViewFree()) return;
    const auto place = player->Owner().Position();
    if (!cameFrom) cameFrom = place;
    hasGreeted = glm::distance(place, *cameFrom) > Stroll;
    if (hasGreeted) OpenUI(VisualTutorialType::Letting);
}

void VisualTutorialUI::Fill() {
    const auto number = std::to_string(static_cast<int>(waiting.front()));
    tutorialHeaderText->SetText({"VisualTutorialTable", "TutorialHeader_" + number});
    tutorialText->SetText({"VisualTutorialTable", "TutorialText_" + number});
    const auto picture = [&number](const char* side) {
        return Engine::Texture::Load("ui/lessons/" + number + side + ".jpg");
    };
    Image1->texture = picture("a");
    Image2->texture = picture("b");
    nextTutorialStageTimer = 0;
    ShowStages();
}

void VisualTutorialUI::ShowStages() {
    float wait = 0;  // until it is all there; the first is from the beginning
    for (const auto& stage : stages) {
        stage->alpha = Engine::Clamp01(1 - (wait - nextTutorialStageTimer) / FadesIn);
        wait += Stage;
    }
}

bool VisualTutorialUI::IsAllShown() const {
    return nextTutorialStageTimer >= Stage * static_cast<float>(stages.size() + 1);
}

void VisualTutorialUI::GoBack() {
    if (!IsAllShown()) nextTutorialStageTimer = (std::floor(nextTutorialStageTimer / Stage + 0.001f) + 1) * Stage;
    if (IsAllShown()) Close();
}

void VisualTutorialUI::OnClosed() {
    const auto seen = waiting.front();
    waiting.erase(waiting.begin());
    auto* profile = Velmora::Game::PlayerDatabase::Instance();
    if (!profile) return;  // the game ends
    profile->tutorialData.Seen(seen) = true;
    if (seen == VisualTutorialType::Furnishing) OpenUI(VisualTutorialType::Carrying);
}

}  // namespace Hollwick
