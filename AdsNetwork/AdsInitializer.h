#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"

namespace Velmora {

/// The game's access to advertisements, there for the whole run. The game stands still while one covers the screen.
/// Rewards for watching are offered through Velmora::UI::RewardedOffer. Without an AdsInitializer, as in a test,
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
    /// Whether there is room for a banner that covers nothing. There is none until this is called.
    static void SetBannerAllowed(bool value);

    /// Whether the advertiser can be reached; tells the player when not.
    static bool CanAdvertise();
    /// If there is none, the player is told.
    static bool IsInternetAvailable();
    /// Grows, stays a moment and shrinks again, also while the game is paused.
    void OpenNonInternetPopup();
    /// The same, shorter and without a background.
    void NotInternetPopUp();

    /// Call these before and after a full-screen advertisement. Afterwards the game and the shop's clock run, whatever
    /// they did before, unless a menu is open.
    static void PauseForAd();
    static void CountineForAd();
    /// Whether an advertisement covers everything, so that nothing below can be read or pressed.
    static bool CoversView();

    void OnWake() override;
    void OnStart() override;

private:
    /// Opens it and keeps it open for `stay` seconds.
    void AnimateImage(Engine::Ease ease, float stay);
    void ListenToInterstitial();
    void UpdateBanner();

    bool interstitialShown = false;
    bool bannerWanted = false, bannerAllowed = false, bannerShown = false;
};

}  // namespace Velmora
