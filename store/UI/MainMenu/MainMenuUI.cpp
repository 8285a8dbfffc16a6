/*
 * Runs the main menu: it selects the language, shows a piece of advice, keeps the continue and new
 * game buttons in step with the saves, and leads to pages outside the game. The advice depends on
 * a static flag that outlives the menu object. OnEnable reads the flag and OnStart sets it, so the
 * first opening in a run shows the advice and later ones don't.
 */
#include "store/UI/MainMenu/MainMenuUI.h"

#include "engine/app/Application.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Web.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/SaveSlotsEvents.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/GameSettings.h"
#include "store/Utility/ZumoSteamUtility.h"

namespace Trekmont::UISystem {
namespace {

using Engine::Localisation;
using Engine::Preferences;
using Velmora::GAZumo;
using Velmora::Game::Settings::GameSettings;
using Velmora::Utility::ZumoSteamUtility;

constexpr const char* AndroidStorePage = "https://velmora.example/phone/android";
constexpr const char* AppleStorePage = "https://velmora.example/phone/apple";

void Open(const std::string& address, std::string_view counted) {
    Engine::Web::Open(address);
    GAZumo::SendEvent(counted);
}
// Takes a pointer to a member, so the address is read from the settings only when it is needed.
// Without settings, no page opens and no event is sent.
void Open(std::string GameSettings::*address, std::string_view counted) {
    if (const auto* settings = GameSettings::Instance.Get()) Open(settings->*address, counted);
}

}  // namespace

void MainMenuUI::OnAwake() { continueButton->OnClick.Add(this, &MainMenuUI::ContinueButtonClick); }

void MainMenuUI::OnEnable() {
    // Clearing saves can take away the game that the continue button stands for.
    WhileEnabled(SaveSlotsEvents::OnClearSaveFilesEvent, this, &MainMenuUI::LoadContinueButton);
    if (!startBrifUI) return;
    startBrifUI->SetActive(!gameOpenedFirstTime);
    // The hold lasts while the advice is open, and its callback closes the advice the same way as
    // a direct call to StartBrifClose.
    if (!gameOpenedFirstTime) focus = Focus::Take(Focus::Mode::Pause, {}, [this] { StartBrifClose(); });
}

void MainMenuUI::OnStart() {
    SetLocale();
    // Has to follow OnEnable's check; set any earlier, the flag would keep the advice from ever
    // showing.
    gameOpenedFirstTime = true;
    version->SetText(Engine::Wording("Menu", "Version", {Engine::Application::Version()}));
    // OnEnable only subscribes to the event, so the buttons get their first state here.
    LoadContinueButton();
}

void MainMenuUI::SetNewLocale(std::string_view language) {
    // Any other code changes nothing. The preference isn't written, so the next SetLocale returns
    // to the stored language.
    for (const auto* code : {"en", "fr", "it", "es"})
        if (language == code) Localisation::Select(code);
}

void MainMenuUI::StartBrifClose() {
    // Assigning an empty hold gives up the focus.
    focus = {};
    if (startBrifUI) startBrifUI->SetActive(false);
}

void MainMenuUI::LoadContinueButton() {
    using enum Engine::ControlStyle;
    // Only the last slot counts: a save in another slot doesn't enable the continue button.
    const bool saved = SaveLoadManager::HasSave(SaveLoadManager::LastSlot());
    // Continuing stands out; without a saved game, starting a new one does.
    continueButton->style = saved ? Primary : Dark;
    newGameButton->style = saved ? Dark : Primary;
    continueButton->SetInteractable(saved);
}

void MainMenuUI::ContinueButtonClick() {
    const int slot = SaveLoadManager::LastSlot();
    // Checked again because this method is public and can be called without the button, whatever
    // state that is in.
    if (SaveLoadManager::HasSave(slot)) LevelManager::Instance()->LoadGame(slot);
}

void MainMenuUI::SetLocale() {
    // Only happens while nothing is stored. Afterwards the stored code wins, even if the device's
    // language changes. If the device's language isn't in the game, MatchSystem gives null and
    // "en" is stored.
    if (!Preferences::Has(LocalePreference)) {
        const auto* spoken = Localisation::MatchSystem();
        Preferences::SetString(LocalePreference, spoken ? spoken->code : "en");
        Preferences::Save();
    }
    // English replaces a language that the game no longer has.
    if (!Localisation::Select(Preferences::GetString(LocalePreference))) Localisation::Select("en");
}

// Opens the same page as JoinDiscord; only the event's name tells the two apart.
void MainMenuUI::SendReport() { Open(&GameSettings::discordUrl, "SendReport"); }
void MainMenuUI::JoinDiscord() { Open(&GameSettings::discordUrl, "OpenWhiteList"); }
void MainMenuUI::OpenFacebook() { Open(&GameSettings::facebookUrl, "OpenFacebook"); }
void MainMenuUI::OpenInstagram() { Open(&GameSettings::instagramUrl, "OpenInstagram"); }
void MainMenuUI::OpenX() { Open(&GameSettings::twitterUrl, "OpenX"); }
void MainMenuUI::OpenYoutube() { Open(&GameSettings::youtubeUrl, "OpenYoutube"); }
void MainMenuUI::OpenTiktok() { Open(&GameSettings::tiktokUrl, "OpenTiktok"); }
void MainMenuUI::OpenWebSite() { Open(&GameSettings::socialUrl, "OpenWebSite"); }
// The store addresses are constants that convert to std::string, so they go to the first Open and
// work without the settings.
void MainMenuUI::OpenMobileAppGooglePlay() { Open(AndroidStorePage, "OpenMobileAppGooglePlay"); }
void MainMenuUI::OpenMobileAppAppleStore() { Open(AppleStorePage, "OpenMobileAppAppleStore"); }

void MainMenuUI::OpenHollwick() {
    ZumoSteamUtility::OpenSteamStoreHollwick();
    GAZumo::SendEvent("OpenHollwick");
}
void MainMenuUI::SteamWishList() { ZumoSteamUtility::OpenSteamStore(); }

void MainMenuUI::OpenCreditsMenu() { GAZumo::SendEvent("OpenCreditsMenu"); }
void MainMenuUI::OpenedSettingsMenu() { GAZumo::SendEvent("OpenSettingsMenu"); }

void MainMenuUI::Quit() {
    // The level manager handles quitting if there is one; the direct way is for a menu without it.
    if (auto* levels = LevelManager::Instance()) levels->Quit();
    else Engine::Application::Quit();
}

}  // namespace Trekmont::UISystem
