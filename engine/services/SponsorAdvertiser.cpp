/*
 * Turns requests for advertisements into sponsor cards and a banner, and reports their course
 * through the Advertising events. Interstitials and rewards share one card, so neither opens while
 * the other is up.
 */
#include "engine/services/SponsorAdvertiser.h"

#include "engine/scene/SceneObject.h"
#include "engine/services/SponsorCard.h"

namespace Engine {

// SponsorCard::Close destroys its object before it raises OnClosed, which makes this true for
// listeners.
bool SponsorAdvertiser::IsFree() const { return !card || card->Owner().IsBeingDestroyed(); }

void SponsorAdvertiser::Start(const std::string&, bool) {
    Advertising::OnStarted();
    Advertising::OnRewardedAvailable(true);
}

void SponsorAdvertiser::LoadInterstitial() {
    if (shows == Shows::Everything) Advertising::OnInterstitialReady();
}

void SponsorAdvertiser::ShowInterstitial() {
    if (!IsInterstitialReady()) {
        Advertising::OnInterstitialShowFailed();
        // Closed follows a failed show too, so a caller may wait for it alone.
        return Advertising::OnInterstitialClosed();
    }
    card = SponsorCard::Open(SponsorCard::Kind::Interstitial);
    card->OnClosed.Add(nullptr, [](bool) { Advertising::OnInterstitialClosed(); });
    Advertising::OnInterstitialOpened();
    Advertising::OnInterstitialShown();
}

void SponsorAdvertiser::ShowRewarded() {
    if (!IsFree()) {
        Advertising::OnRewardedShowFailed();
        return Advertising::OnRewardedClosed();
    }
    card = SponsorCard::Open(SponsorCard::Kind::Rewarded);
    // Attached before Opened is raised, so a listener that closes the card at once still gets its
    // Closed.
    card->OnClosed.Add(nullptr, [](bool seenToTheEnd) {
        if (seenToTheEnd) Advertising::OnRewarded();
        Advertising::OnRewardedClosed();
    });
    Advertising::OnRewardedOpened();
}

void SponsorAdvertiser::ShowBanner() {
    if (shows != Shows::Everything) return;
    if (!banner) banner = SponsorCard::AddBanner();
    Advertising::OnBannerLoaded();
}

void SponsorAdvertiser::HideBanner() {
    if (banner) banner->Destroy();
    banner = nullptr;
}

}  // namespace Engine
