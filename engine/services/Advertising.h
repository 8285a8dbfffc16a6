#pragma once

#include <memory>
#include <string>

#include "engine/core/Event.h"

namespace Engine {

/// Where advertisements come from. Answers arrive as the Advertising events.
class IAdvertiser {
public:
    virtual ~IAdvertiser() = default;
    virtual void Start(const std::string& applicationKey, bool consent) = 0;
    virtual bool NeedsNetwork() const { return true; }
    virtual void LoadInterstitial() = 0;
    virtual bool IsInterstitialReady() const = 0;
    virtual void ShowInterstitial() = 0;
    virtual bool IsRewardedReady() const = 0;
    virtual void ShowRewarded() = 0;
    virtual void ShowBanner() = 0;
    virtual void HideBanner() = 0;
};

/// The current advertiser and its events. Without an advertising partner, the desktop only shows a made-up sponsor's
/// card with a countdown when the player asks for a reward.
class Advertising {
public:
    static IAdvertiser& Get();
    static void Use(std::unique_ptr<IAdvertiser> advertiser);

    static inline StaticEvent<> OnStarted;
    static inline StaticEvent<> OnInterstitialReady, OnInterstitialLoadFailed, OnInterstitialOpened,
        OnInterstitialShown, OnInterstitialShowFailed, OnInterstitialClicked, OnInterstitialClosed;
    static inline StaticEvent<bool> OnRewardedAvailable;
    /// Closed follows every show, also a failed one; Rewarded comes before it.
    static inline StaticEvent<> OnRewardedOpened, OnRewardedShowFailed, OnRewardedClicked, OnRewarded, OnRewardedClosed;
    static inline StaticEvent<> OnBannerLoaded, OnBannerLoadFailed;
};

}  // namespace Engine
