/*
 * Runs the player's death from darkness to respawn. A death darkens the cover, muffles the sound
 * and starts a countdown, at whose end the button can be pressed; pressing it restores health and
 * clears the cover. A player who is already dead on attachment goes the same way once loading is
 * over.
 */
#include "framework/UISystem/DeathUI.h"

#include "engine/audio/Audio.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::UISystem {

void DeathUI::OnAttachment() {
    WhileAttached(m_RespawnButton->OnClick, this, &DeathUI::Respawn);
    page->Owner().SetActive(false);
    // It lies over the cover, which then says that the game is loading.
    WhileAttached(LevelManager::onGameLoadStart, this, [this] { page->Owner().SetActive(false); });
    auto& health = Module<IHealthManager>();
    WhileAttached(health.onDeath, this, &DeathUI::OnDeath);
    if (!health.IsAlive()) StartSequence(GoOnDead());
}

/// The cover clears after each load, and would take the darkness back.
Engine::Sequence DeathUI::GoOnDead() {
    const auto* levels = LevelManager::Instance();
    co_await Engine::While([levels] { return levels && levels->IsLoading(); });
    // OnDeath starts a new fade, which stops a clearing that may not have taken its loading text
    // away yet.
    if (auto* cover = FadeScreenUI::Instance()) cover->ShowLoading(false);
    OnDeath();
}

void DeathUI::OnDeath() {
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(true, m_FadeDeathDelay, 1, 0);
    // Comes after Fade, which asks for a sound snapshot of its own.
    Engine::Audio::TransitionTo(m_NotAliveSnapshot, m_FadeDeathDelay * 2);
    StartSequence(CountDown());
}

Engine::Sequence DeathUI::CountDown() {
    page->Owner().SetActive(true);
    m_RespawnButton->SetInteractable(false);
    for (float left = m_ShowRespawnButtonDelay; left > 0.01f; left -= Engine::Time::Delta()) {
        m_RespawnTimeText->SetText(Engine::FormatNumber(left, "0.0"));
        const auto* cover = FadeScreenUI::Instance();
        // Follows the cover's darkness, so the page appears only as the view goes black; without a
        // cover it is there at once.
        page->alpha = cover ? cover->m_CanvasGroup->alpha : 1;
        co_await Engine::NextFrame();
    }
    page->alpha = 1;  // with time running fast, the loop ends before the screen is dark
    m_RespawnTimeText->SetText({"Menu", "Respawn"});
    m_RespawnButton->SetInteractable(true);
}

void DeathUI::Respawn() {
    auto& health = Module<IHealthManager>();
    health.RestoreHealth(health.MaxHealth());
    // Place 0 leaves the loading text alone. The cover stays for the delay, though the page goes
    // at once.
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(false, m_FadeSpawnDelay, 1, 0);
    Engine::Audio::TransitionTo(m_DefaultSnapshot, m_FadeSpawnDelay * 2);
    page->Owner().SetActive(false);
}

}  // namespace Trekmont::UISystem
