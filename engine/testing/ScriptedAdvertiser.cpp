/*
 * Answers requests by calling Advertising back before it returns, with the outcome that the fields
 * choose. A shown ad stays open until CloseOpen, which runs at once or when the test calls it.
 */
#include "engine/testing/ScriptedAdvertiser.h"

#include <utility>

namespace Engine {

void ScriptedAdvertiser::Start(const std::string&, bool) {
    Advertising::OnStarted();
    Advertising::OnRewardedAvailable(available);
}

void ScriptedAdvertiser::LoadInterstitial() {
    available ? Advertising::OnInterstitialReady() : Advertising::OnInterstitialLoadFailed();
}

void ScriptedAdvertiser::ShowInterstitial() {
    // A second ad while one is open fails too. Failing also reports a close, so both outcomes end
    // alike.
    if (failToShow || !available || open != Open::None) {
        Advertising::OnInterstitialShowFailed();
        return Advertising::OnInterstitialClosed();
    }
    ++interstitialsShown;
    open = Open::Interstitial;
    Advertising::OnInterstitialOpened();
    Advertising::OnInterstitialShown();
    if (closeAtOnce) CloseOpen();
}

void ScriptedAdvertiser::ShowRewarded() {
    if (failToShow || !available || open != Open::None) {
        Advertising::OnRewardedShowFailed();
        return Advertising::OnRewardedClosed();
    }
    ++rewardedShown;
    open = Open::Rewarded;
    Advertising::OnRewardedOpened();
    if (closeAtOnce) CloseOpen();
}

void ScriptedAdvertiser::CloseOpen() {
    // Cleared before the callbacks, so that one of them can show the next ad without finding this
    // one open.
    const auto closing = std::exchange(open, Open::None);
    if (closing == Open::Interstitial) Advertising::OnInterstitialClosed();
    if (closing != Open::Rewarded) return;
    if (grantReward) Advertising::OnRewarded();
    Advertising::OnRewardedClosed();
}

}  // namespace Engine
