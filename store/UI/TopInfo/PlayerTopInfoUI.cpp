#include "store/UI/TopInfo/PlayerTopInfoUI.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void PlayerTopInfoUI::OnWake() {
    if (!audioSource) audioSource = Owner().Get<Engine::AudioSource>();
}

void PlayerTopInfoUI::OnEnable() {
    BaseTopInfoUI::OnEnable();
    WhileEnabled(EventManager::computerScreenEnter, this, &PlayerTopInfoUI::CloseUI);
    WhileEnabled(EventManager::computerScreenExit, this, &PlayerTopInfoUI::OpenUI);
    WhileEnabled(EventManager::CloseTopInfoUI, this, &PlayerTopInfoUI::CloseUI);
    WhileEnabled(EventManager::ActiveTopInfoUI, this, &PlayerTopInfoUI::OpenUI);
    WhileEnabled(WorldManager::OnNextDayStarted, this, &PlayerTopInfoUI::LastMinutsReset);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &PlayerTopInfoUI::LastMinutsReset);
    // One paints from the computer, where the bar is hidden.
    WhileEnabled(Game::PaintSceneEvents::OnPaintSceneOpen, this, &PlayerTopInfoUI::OpenUI);
    WhileEnabled(Game::PaintSceneEvents::OnPaintSceneClose, this, &PlayerTopInfoUI::CloseUI);
}

void PlayerTopInfoUI::CloseUI() { Owner().Child(0).SetActive(false); }
void PlayerTopInfoUI::OpenUI() { Owner().Child(0).SetActive(true); }

void PlayerTopInfoUI::UpdatePriceText(bool playSound, int value) {
    BaseTopInfoUI::UpdatePriceText(playSound, value);
    if (!playSound || !audioSource) return;
    audioSource->Stop();
    audioSource->Play();
}

void PlayerTopInfoUI::UpdateTime() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock || clock->M_Time().Minute == lastMinuts) return;
    lastMinuts = clock->M_Time().Minute;
    const int hour = clock->M_Time().Hour;
    const int shown = hour % 12 == 0 ? 12 : hour % 12;
    const auto minutes = ":" + Engine::PadNumber(lastMinuts, 2);
    // Each language takes what it is used to: twelve hours or twenty-four.
    timeText->SetText({"General",
                       hour < 12 ? "Time before noon" : "Time after noon",
                       {Engine::PadNumber(shown, 2) + minutes, Engine::PadNumber(hour, 2) + minutes}});
}

}  // namespace Velmora::UI::TopUI
