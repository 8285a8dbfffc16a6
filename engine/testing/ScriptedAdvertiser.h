/*
 * An advertiser for tests: they set its public fields to choose what happens and read the counters
 * to see what was shown.
 */
#pragma once

#include "engine/services/Advertising.h"

namespace Engine {

/// Succeeds or fails at once, as the test has set it.
class ScriptedAdvertiser : public IAdvertiser {
public:
    // Holds for both kinds of ad. A change after Start isn't announced for rewarded ads by itself.
    bool available = true;
    bool failToShow = false;
    bool grantReward = true;
    // When false, an ad stays open until the test calls CloseOpen.
    bool closeAtOnce = true;
    int interstitialsShown = 0;
    int rewardedShown = 0;
    bool bannerVisible = false;
    void CloseOpen();

    void Start(const std::string& applicationKey, bool consent) override;
    void LoadInterstitial() override;
    bool IsInterstitialReady() const override { return available; }
    void ShowInterstitial() override;
    bool IsRewardedReady() const override { return available; }
    void ShowRewarded() override;
    void ShowBanner() override { bannerVisible = true; }
    void HideBanner() override { bannerVisible = false; }

private:
    enum class Open { None, Interstitial, Rewarded } open = Open::None;
};

}  // namespace Engine
