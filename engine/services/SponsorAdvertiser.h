#pragma once

#include "engine/core/Ref.h"
#include "engine/services/Advertising.h"

namespace Engine {

class SceneObject;
class SponsorCard;

/// Advertises a haberdashery that doesn't exist. It needs no network, and is always ready to give a reward.
/// Advertisements that the player didn't ask for only come with Shows::Everything, as on phones.
class SponsorAdvertiser : public IAdvertiser {
public:
    enum class Shows { Rewards, Everything };
    explicit SponsorAdvertiser(Shows kinds = Shows::Rewards) : shows(kinds) {}

    void Start(const std::string& applicationKey, bool consent) override;
    bool NeedsNetwork() const override { return false; }
    void LoadInterstitial() override;
    bool IsInterstitialReady() const override { return shows == Shows::Everything && IsFree(); }
    void ShowInterstitial() override;
    bool IsRewardedReady() const override { return IsFree(); }
    void ShowRewarded() override;
    void ShowBanner() override;
    void HideBanner() override;

private:
    /// True already while the last card's end is being reported, so that a listener can ask for the next one.
    bool IsFree() const;

    const Shows shows;
    Ref<SponsorCard> card;
    Ref<SceneObject> banner;
};

}  // namespace Engine
