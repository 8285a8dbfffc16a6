#pragma once

#include "engine/core/Static.h"
#include "framework/Input/Focus.h"
#include "framework/Utilities/Singleton.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// The main menu: language, continuing the saved game, and links out of the game.
class MainMenuUI : public Singleton<MainMenuUI> {
public:
    static constexpr const char* LocalePreference = Velmora::ReverseHelperZumo::LocalePreference;
    /// The menu was shown before in this run.
    inline static Engine::Static<bool> gameOpenedFirstTime{false};

    Engine::Ref<Engine::Label> version;
    Engine::Ref<Engine::SceneObject> startBrifUI;  // a piece of advice, once per run
    Engine::Ref<Engine::Button> continueButton;
    Engine::Ref<Engine::Button> newGameButton;

    /// The player's choice, else the device's language if the game has it, else English. Stored on the device.
    static void SetLocale();

    /// "en", "fr", "it" or "es", and only for this run.
    static void SetNewLocale(std::string_view language);

    void LoadContinueButton();
    void ContinueButtonClick();
    void StartBrifClose();

    // Each opens a page and sends an event.
    static void SendReport();
    static void JoinDiscord();
    static void OpenFacebook();
    static void OpenInstagram();
    static void OpenX();
    static void OpenYoutube();
    static void OpenTiktok();
    static void OpenWebSite();
    static void OpenHollwick();
    static void SteamWishList();
    static void OpenMobileAppGooglePlay();
    static void OpenMobileAppAppleStore();
    // The panels open by themselves; these only send events.
    static void OpenCreditsMenu();
    static void OpenedSettingsMenu();
    static void Quit();

    void OnEnable() override;
    void OnStart() override;

protected:
    void OnAwake() override;

private:
    Focus::Hold focus;  // while the advice is there
};

}  // namespace Trekmont::UISystem
