#pragma once

#include "engine/core/Ref.h"
#include "engine/services/Advertising.h"

namespace Engine {

class SceneObject;
class SponsorCard;

/// Advertises a haberdashery that doesn't exist. It needs no network, and is always ready to reward somebody. What
/// nobody asked for comes only when it is told to show everything, as on phones.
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
    /// Also while the last card is told to be closed, so that whoever hears it can ask for the next one.
    bool IsFree() const;

    const Shows shows;
    Ref<SponsorCard> card;
    Ref<SceneObject> banner;
};

}  // namespace Engine
