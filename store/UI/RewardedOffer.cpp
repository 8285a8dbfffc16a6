/*
 * Runs a rewarded video on behalf of another component. Start adds an offer to the asker's object,
 * subscribes it to the video's events and opens the video. Earning the reward only sets `watched`;
 * the closing event leads to Finish, which decides whether to give it. `current` marks the offer
 * under way and blocks a second one.
 */
#include "store/UI/RewardedOffer.h"

#include <utility>

#include "AdsNetwork/AdsInitializer.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Advertising.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/SDK/GAZumo.h"

namespace Velmora::UI {

using Engine::Advertising;

namespace {

void Tell(const char* entry, const std::string& detail = "") {
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(Engine::Wording("General", entry) + detail,
                                                                       false);
}

}  // namespace

void RewardedOffer::Start(const Engine::Component& asker, Terms terms) {
    // Both of these cases end without a message; only a missing video is reported to the player.
    if (current || !AdsInitializer::CanAdvertise()) return;
    if (!Advertising::Get().IsRewardedReady()) return Tell("No video");
    current = asker.Owner().Add<RewardedOffer>();
    current->terms = std::move(terms);
    // The terms must be in place by now, because whenClicked is copied into its listener.
    // Subscribing before the video opens means that its first events are heard too.
    current->InitAdsEvent();
    AdsInitializer::OpenRewarded();
}

void RewardedOffer::InitAdsEvent() {
    const auto listen = [this](auto& event, const char* name, auto effect) {
        event.Add(this, [this, name, effect] {
            // Once RemoveAdsEvent has cleared `current`, later events have no effect on this
            // offer.
            if (current != this) return;
            GAZumo::SendEvent(name);
            effect();
        });
    };
    listen(Advertising::OnRewardedOpened, "RewardedVideoOnAdOpenedEvent", [] {});
    listen(Advertising::OnRewardedClicked, "RewardedVideoOnAdClickedEvent", terms.whenClicked);
    listen(Advertising::OnRewarded, "RewardedVideoOnAdRewardedEvent", [this] {
        watched = true;
        GAZumo::SendEvent("Rewarded Watch");
    });
    listen(Advertising::OnRewardedClosed, "RewardedVideoOnAdClosedEvent", [this] { Finish(); });
    listen(Advertising::OnRewardedShowFailed, "RewardedVideoOnAdShowFailedEvent", [this] {
        RemoveAdsEvent();
        Tell("No video");
    });
    Advertising::OnRewardedAvailable.Add(this, [this](bool available) {
        if (current == this)
            GAZumo::SendEvent(available ? "RewardedVideoOnAdAvailable" : "RewardedVideoOnAdUnavailable");
    });
}

void RewardedOffer::RemoveAdsEvent() {
    current = nullptr;
    Destroy();
}

void RewardedOffer::Finish() {
    // Makes room first, so that give() could already start another offer.
    RemoveAdsEvent();
    if (!watched && !terms.alsoWhenLeftEarly) return Tell("Video left early");
    terms.give();
    Tell("Reward earned", ": " + terms.reward);
}

}  // namespace Velmora::UI
