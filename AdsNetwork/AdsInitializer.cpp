/*
 * Connects the game to the advertising service through one component that outlives scene changes.
 * OnStart subscribes to the service's events and then starts it; from there the events stop and
 * restart the game, count what happens to interstitials and request the next one. The show and
 * banner calls work through Instance and return early while it is null. Whether a banner is wanted
 * and whether it has room are merged in UpdateBanner, and a missing connection is announced by a
 * popup that closes itself.
 */
#include "AdsNetwork/AdsInitializer.h"

#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Standstill.h"
#include "engine/scene/Time.h"
#include "engine/services/Advertising.h"
#include "engine/services/Web.h"
#include "engine/storage/Preferences.h"
#include "framework/World/IWorldClock.h"
#include "legacy/SDK/GAZumo.h"

namespace Velmora {
namespace {

using Engine::Advertising;
using Engine::Standstill;
using Engine::Tween;

// Held from PauseForAd until CountineForAd; CoversView looks at nothing else.
Engine::Static<std::shared_ptr<Standstill>> advertisement;

void LetShopClockRun(bool runs) {
    auto* clock = Engine::Scenes::FindFirst<Trekmont::WorldManagement::IWorldClock>();
    if (clock) clock->SetTimeProgressionEnabled(runs);
}

}  // namespace

// The first instance wins: a later one destroys its own object and leaves Instance as it is.
void AdsInitializer::OnWake() {
    if (Instance) return Owner().Destroy();
    Instance = this;
    Owner().KeepAcrossScenes();
}

void AdsInitializer::OnStart() {
    // A duplicate that still gets here must not subscribe, or each event would be handled twice.
    if (Instance != this) return;
    const auto note = [this](auto& event, const char* line) { event.Add(this, [line] { Engine::Log::Debug(line); }); };
    note(Advertising::OnInterstitialLoadFailed, "no interstitial could be loaded");
    note(Advertising::OnInterstitialShowFailed, "the interstitial couldn't be shown");
    note(Advertising::OnRewardedShowFailed, "the rewarded video couldn't be shown");
    note(Advertising::OnBannerLoadFailed, "no banner could be loaded");
    for (auto* opened : {&Advertising::OnInterstitialOpened, &Advertising::OnRewardedOpened}) {
        opened->Add(this, &AdsInitializer::PauseForAd);
    }
    for (auto* closed : {&Advertising::OnInterstitialClosed, &Advertising::OnRewardedClosed}) {
        closed->Add(this, &AdsInitializer::CountineForAd);
    }
    ListenToInterstitial();
    Advertising::OnStarted.Add(this, [] { Advertising::Get().LoadInterstitial(); });
    // Comes after the subscriptions, so that an OnStarted raised during this call still finds its
    // handler. Only a stored 1 counts as consent; a 0 or a 2 passes false.
    Advertising::Get().Start(applicationKey, Engine::Preferences::GetInt(ConsentPreference) == 1);
}

// The counters are added before the handlers that clear interstitialShown. Where handlers run in
// the order they were added, a close or a failed show is counted while the flag is still true.
void AdsInitializer::ListenToInterstitial() {
    const auto count = [this](auto& event, const char* name) {
        event.Add(this, [this, name] {
            if (interstitialShown) GAZumo::SendEvent(name);
        });
    };
    count(Advertising::OnInterstitialReady, "Interstitial Watch");
    count(Advertising::OnInterstitialLoadFailed, "InterstitialOnAdLoadFailed");
    count(Advertising::OnInterstitialOpened, "InterstitialOnAdOpenedEvent");
    count(Advertising::OnInterstitialClicked, "InterstitialOnAdClickedEvent");
    count(Advertising::OnInterstitialShowFailed, "InterstitialOnAdShowFailedEvent");
    count(Advertising::OnInterstitialShown, "InterstitialOnAdShowSucceededEvent");
    count(Advertising::OnInterstitialClosed, "InterstitialOnAdClosedEvent");
    Advertising::OnInterstitialShowFailed.Add(this, [this] { interstitialShown = false; });
    Advertising::OnInterstitialClosed.Add(this, [this] {
        Advertising::Get().LoadInterstitial();  // the next one
        interstitialShown = false;
    });
}

void AdsInitializer::ShowInterstitial() {
    if (!Instance || !CanAdvertise()) return;
    auto& advertiser = Advertising::Get();
    if (!advertiser.IsInterstitialReady()) return Engine::Log::Debug("Interstitial Müsait Değil");
    // Set before the call, so that events raised while it runs are already counted.
    Instance->interstitialShown = true;
    advertiser.ShowInterstitial();
    Engine::Log::Debug("Interstitial müsait");
}

void AdsInitializer::OpenRewarded() {
    if (!Instance) return;
    auto& advertiser = Advertising::Get();
    if (advertiser.IsRewardedReady()) advertiser.ShowRewarded();
    else Engine::Log::Debug("xxx- isRewardedVideoNotAvailable");
}

void AdsInitializer::LoadBanner() {
    if (!Instance) return;
    Instance->bannerWanted = true;
    Instance->UpdateBanner();
}

void AdsInitializer::DestroyBanner() {
    if (!Instance) return;
    Instance->bannerWanted = false;
    Instance->UpdateBanner();
}

void AdsInitializer::SetBannerAllowed(bool value) {
    if (!Instance) return;
    Instance->bannerAllowed = value;
    Instance->UpdateBanner();
}

// Calls the service only when the combined result changes. LoadBanner without room gives true &&
// false, which equals bannerShown, so nothing happens; a later SetBannerAllowed(true) makes the
// result true and shows the banner once.
void AdsInitializer::UpdateBanner() {
    const bool show = bannerWanted && bannerAllowed;
    if (show == bannerShown) return;
    bannerShown = show;
    if (show) Advertising::Get().ShowBanner();
    else Advertising::Get().HideBanner();
}

// The order matters: an advertiser that needs no network skips the connection check, and with it
// the popup.
bool AdsInitializer::CanAdvertise() { return !Advertising::Get().NeedsNetwork() || IsInternetAvailable(); }

bool AdsInitializer::IsInternetAvailable() {
    if (Engine::Web::IsReachable()) return true;
    if (Instance) Instance->OpenNonInternetPopup();
    return false;
}

void AdsInitializer::OpenNonInternetPopup() {
    // The background comes up only together with the popup, since it is the popup's closing tween
    // that hides it again.
    if (notInternetPopUp && bgNotInternetPopUp) bgNotInternetPopUp->SetActive(true);
    AnimateImage(Engine::Ease::BounceInOut, 0.3f);
}

void AdsInitializer::NotInternetPopUp() {
    if (notInternetPopUp) notInternetPopUp->SetLocalScale(0);
    AnimateImage(Engine::Ease::QuadOut, 1);
}

void AdsInitializer::AnimateImage(Engine::Ease ease, float stay) {
    if (!notInternetPopUp) return;
    auto& popup = *notInternetPopUp;
    // Stops an earlier run, whose closing step would otherwise hide the popup in the middle of
    // this one.
    Tween::KillAll(popup);
    popup.SetActive(true);
    auto close = Tween::Scale(popup, Engine::Vec3(0), 1).SetDelay(stay).Unscaled().OnComplete([this] {
        notInternetPopUp->SetActive(false);
        if (bgNotInternetPopUp) bgNotInternetPopUp->SetActive(false);
    });
    Tween::Scale(popup, Engine::Vec3(1), 1).SetEase(ease).Unscaled().Then(close);
}

void AdsInitializer::PauseForAd() {
    advertisement = std::make_shared<Standstill>(Standstill::Sounds::Stop);
    LetShopClockRun(false);
}
void AdsInitializer::CountineForAd() {
    advertisement = nullptr;
    Engine::Time::SetScale(1);
    LetShopClockRun(true);
}

bool AdsInitializer::CoversView() { return *advertisement != nullptr; }

}  // namespace Velmora
