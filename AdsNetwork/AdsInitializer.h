#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"

namespace Velmora {

/// The game's door to advertisements, there for the whole run. The game stands while one covers the screen. What
/// players are offered for watching goes through Velmora::UI::RewardedOffer. Where there is no door, as in a test,
/// nothing is shown.
class AdsInitializer : public Engine::Component {
public:
    /// What the player agreed to, kept on the device: 1 for yes.
    static constexpr const char* ConsentPreference = "ADS_CONSENT";

    inline static Engine::Ref<AdsInitializer> Instance;

    Engine::Ref<Engine::SceneObject> notInternetPopUp;
    Engine::Ref<Engine::SceneObject> bgNotInternetPopUp;
    std::string applicationKey;

    static void ShowInterstitial();
    static void OpenRewarded();
    /// From now on there is a banner, whenever it has room.
    static void LoadBanner();
    static void DestroyBanner();
    static void HideBanner() { DestroyBanner(); }
    /// Whether it would cover nothing. Nowhere, until somebody knows a place.
    static void SetBannerRoom(bool value);

    /// Whether the advertiser can be reached; tells the player when not.
    static bool CanAdvertise();
    /// Tells the player, too, when there is none.
    static bool IsInternetAvailable();
    /// Grows, stays a moment and shrinks again, also while the game is paused.
    void OpenNonInternetPopup();
    /// The same, shorter and without a ground of its own.
    void NotInternetPopUp();

    /// Around a full-screen advertisement. Afterwards game and shop clock run, whatever they did before, unless a menu
    /// lies over them.
    static void PauseForAd();
    static void CountineForAd();
    /// Nothing below it can be read or pressed now.
    static bool CoversView();

    void OnWake() override;
    void OnStart() override;

private:
    /// Keeps it open for so many seconds.
    void AnimateImage(Engine::Ease ease, float stay);
    void ListenToInterstitial();
    void UpdateBanner();

    bool interstitialShown = false;
    bool bannerWanted = false, bannerHasRoom = false, bannerShown = false;
};

}  // namespace Velmora
