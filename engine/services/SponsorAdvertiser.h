#pragma once

#include "engine/core/Ref.h"
#include "engine/services/Advertising.h"

namespace Engine {

class SceneObject;
class SponsorCard;

/// Advertises a haberdashery that doesn't exist. It is always ready and needs no network.
class SponsorAdvertiser : public IAdvertiser {
public:
    void Start(const std::string& applicationKey, bool consent) override;
    bool NeedsNetwork() const override { return false; }
    void LoadInterstitial() override { Advertising::OnInterstitialReady(); }
    bool IsInterstitialReady() const override { return IsFree(); }
    void ShowInterstitial() override;
    bool IsRewardedReady() const override { return IsFree(); }
    void ShowRewarded() override;
    void ShowBanner() override;
    void HideBanner() override;

private:
    /// Also while the last card is told to be closed, so that whoever hears it can ask for the next one.
    bool IsFree() const;

    Ref<SponsorCard> card;
    Ref<SceneObject> banner;
};

}  // namespace Engine
