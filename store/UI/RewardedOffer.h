#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// A reward for watching a video. The button that starts it names the reward; afterwards the player reads whether he
/// got it.
///
///     RewardedOffer::Start(*this, {.reward = "+$120", .give = [this] { Give(120); }});
///
/// There is only one offer at a time, and only it hears of its video.
class RewardedOffer : public Engine::Component {
public:
    struct Terms {
        std::string reward;  // in the player's language
        std::function<void()> give;
        /// Otherwise the whole video has to be watched.
        bool alsoWhenLeftEarly = false;
        std::function<void()> whenClicked = [] {};
    };
    /// Cancelled if the asker's object is destroyed. Tells the player if there is no video.
    static void Start(const Engine::Component& asker, Terms terms);

private:
    void InitAdsEvent();
    /// Stops listening, and makes room for the next offer.
    void RemoveAdsEvent();
    void Finish();

    inline static Engine::Ref<RewardedOffer> current;
    Terms terms;
    bool watched = false;
};

}  // namespace Velmora::UI
