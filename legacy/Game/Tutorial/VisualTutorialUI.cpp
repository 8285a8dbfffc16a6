/*
 * Queues picture tutorials and shows them one after another when the view is free. Events call
 * OpenUI, which adds unseen types to the queue; OnFrame fills and opens the sheet for the first of
 * them, then advances its stages. The sheet fades in before the first stage begins. The type stays
 * at the front of the queue until OnClosed removes it and marks it as seen, so the queue must not
 * be empty while the sheet is open.
 */
#include "legacy/Game/Tutorial/VisualTutorialUI.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Tutorial/VisualTutorialUI_Template.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void VisualTutorialUI::OnWake() {
    if (!Instance) Instance = this;
}

/// Listens for everything that is new to the player.
void VisualTutorialUI::OnEnable() {
    // The inner lambda takes whatever arguments the event sends and ignores them, so one helper
    // fits events of different signatures.
    const auto explain = [this](auto& moment, VisualTutorialType type) {
        WhileEnabled(moment, [this, type](auto&&...) { OpenUI(type); });
    };
    explain(CarStore::OnBought, VisualTutorialType::CarBoot);
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, [this](int id) {
        const auto* bought = GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(id);
        // An id without furniture gives null and explains nothing; neither do items for the farm.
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
    // A type that is already waiting isn't added twice, as it counts as unseen until its sheet has
    // been closed.
    if (!isKnown && std::ranges::find(waiting, type) == waiting.end()) waiting.push_back(type);
}

void VisualTutorialUI::OnFrame() {
    if (waiting.empty()) return;
    if (IsOpen()) {
        OnInterfaceUpdate(Engine::Time::UnscaledDelta());
    } else if (IsViewFree()) {
        // Fill comes before Open, so that the sheet doesn't appear with the stages of the previous
        // tutorial still visible.
        Fill();
        Open();
        FadeIn();
    }
    ShowButton();
}

void VisualTutorialUI::Fill() {
    const auto number = std::to_string(static_cast<int>(waiting.front()));
    sheet->tutorialHeaderText->SetText({"VisualTutorialTable", "TutorialHeader_" + number});
    sheet->tutorialText->SetText({"VisualTutorialTable", "TutorialText_" + number});
    const auto picture = [&number](const char* side) {
        return Engine::Texture::Load("ui/lessons/" + number + side + ".jpg");
    };
    sheet->Image1->texture = sheet->faint1->texture = picture("a");
    sheet->Image2->texture = sheet->faint2->texture = picture("b");
    for (const auto& stage : sheet->stages) stage->alpha = 0;
    currentStageIndex = -1;
    nextTutorialStageTimer = lerpTimer = 0;
}

void VisualTutorialUI::FadeIn() {
    isRevealing = false;
    auto& group = *sheet->canvasGroup;
    // A fade left over from an earlier opening would otherwise go on changing the same alpha.
    Engine::Tween::KillAll(group);
    group.alpha = 0;
    Engine::Tween::Value(
        group, [&group] { return group.alpha; }, [&group](float alpha) { group.alpha = alpha; }, 1, 1)
        .Unscaled()
        .OnComplete([this] { isRevealing = true; });
}

// Each stage gets 0.8 seconds, and its fade is complete after 0.5. The index starts at -1, so the
// first stage begins after 0.8 seconds; with three stages the index reaches 3, which means all
// shown, after about 3.2.
void VisualTutorialUI::OnInterfaceUpdate(float seconds) {
    constexpr float Stage = 0.8f, FadesIn = 0.5f;
    if (!isRevealing || IsAllShown()) return;
    lerpTimer += seconds / FadesIn;
    nextTutorialStageTimer += seconds;
    if (currentStageIndex >= 0) {
        auto& alpha = sheet->stages[static_cast<std::size_t>(currentStageIndex)]->alpha;
        // Starts from the current alpha each time, which makes the fade quicker than a straight
        // line. Once lerpTimer reaches 1 the result is exactly 1.
        alpha = std::lerp(alpha, 1.0f, Engine::Clamp01(lerpTimer));
    }
    if (nextTutorialStageTimer < Stage) return;
    nextTutorialStageTimer = lerpTimer = 0;
    ++currentStageIndex;
}

bool VisualTutorialUI::IsAllShown() const { return currentStageIndex >= static_cast<int>(sheet->stages.size()); }

void VisualTutorialUI::GoBack() {
    constexpr float AtOnce = 3;
    // Three seconds exceed both the fade and the stage, so one call completes the current stage
    // and moves on by just one. Completing the last stage closes the sheet in the same call. While
    // the sheet is still fading in, nothing happens.
    OnInterfaceUpdate(AtOnce);
    if (IsAllShown()) Close();
}

void VisualTutorialUI::ShowButton() const {
    constexpr float Legible = 0.5f;
    // Judged by the last stage alone, as the stages appear in order. The buttons change when it is
    // half visible, a little before IsAllShown.
    const bool canBeRead = sheet->stages.back()->alpha > Legible;
    sheet->goOn->SetActive(!canBeRead);
    sheet->gotIt->SetActive(canBeRead);
}

void VisualTutorialUI::ShowAll() {
    Engine::Tween::KillAll(*sheet->canvasGroup);
    sheet->canvasGroup->alpha = 1;
    for (const auto& stage : sheet->stages) stage->alpha = 1;
    // The fade that would have set this has just been stopped. With the index at the end as well,
    // the next GoBack closes the sheet.
    isRevealing = true;
    currentStageIndex = static_cast<int>(sheet->stages.size());
}

void VisualTutorialUI::OnClosed() {
    // A copy, because the erase below removes the element.
    const auto seen = waiting.front();
    waiting.erase(waiting.begin());
    auto* profile = Velmora::Game::PlayerDatabase::Instance();
    if (!profile) return;  // the game is ending
    profile->tutorialData.Seen(seen) = true;
    // Buying furniture teaches two things in a row. The second joins the queue here and appears
    // once the view is free, unless it has been seen.
    if (seen == VisualTutorialType::Furnishing) OpenUI(VisualTutorialType::Carrying);
}

}  // namespace Hollwick
