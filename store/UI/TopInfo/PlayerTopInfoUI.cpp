/*
 * Shows and hides the player's bar on global events, and plays a sound when money changes. It also
 * makes the inherited clock write its time again after a jump to another day or a loaded game.
 */
#include "store/UI/TopInfo/PlayerTopInfoUI.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void PlayerTopInfoUI::OnWake() {
    Instance = this;
    if (!audioSource) audioSource = Owner().Get<Engine::AudioSource>();
}

void PlayerTopInfoUI::OnEnable() {
    PlayerInfoUI::OnEnable();
    WhileEnabled(EventManager::computerScreenEnter, this, &PlayerTopInfoUI::CloseUI);
    WhileEnabled(EventManager::computerScreenExit, this, &PlayerTopInfoUI::OpenUI);
    WhileEnabled(EventManager::CloseTopInfoUI, this, &PlayerTopInfoUI::CloseUI);
    WhileEnabled(EventManager::ActiveTopInfoUI, this, &PlayerTopInfoUI::OpenUI);
    // A new day may begin at the same minute as the one on display, say 21:00 and 8:00. No minute
    // equals -1, so the next frame writes the time.
    WhileEnabled(WorldManager::OnNextDayStarted, this, &PlayerTopInfoUI::LastMinutsReset);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &PlayerTopInfoUI::LastMinutsReset);
    // The studio is opened from the computer, where the bar is hidden.
    WhileEnabled(Game::PaintSceneEvents::OnPaintSceneOpen, this, &PlayerTopInfoUI::OpenUI);
    WhileEnabled(Game::PaintSceneEvents::OnPaintSceneClose, this, &PlayerTopInfoUI::CloseUI);
}

// Switches the child and not the object itself, so that this component stays enabled and hears the
// event that shows the bar again.
void PlayerTopInfoUI::CloseUI() { Owner().Child(0).SetActive(false); }
void PlayerTopInfoUI::OpenUI() { Owner().Child(0).SetActive(true); }

void PlayerTopInfoUI::UpdatePriceText(bool playSound, int value) {
    BaseTopInfoUI::UpdatePriceText(playSound, value);
    if (!playSound || !audioSource) return;
    // Starts the sound from the beginning when changes follow each other quickly.
    audioSource->Stop();
    audioSource->Play();
}

}  // namespace Velmora::UI::TopUI
