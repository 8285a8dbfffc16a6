#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// A reward for watching a video. The button that starts it says what there is to earn; afterwards the player reads
/// what became of it.
///
///     RewardedOffer::Start(*this, {.reward = "+$120", .give = [this] { Give(120); }});
///
/// There is one at a time, and its video answers nobody else.
class RewardedOffer : public Engine::Component {
public:
    struct Terms {
        std::string reward;  // in the player's language
        std::function<void()> give;
        /// Otherwise the video has to be watched to the end.
        bool alsoWhenLeftEarly = false;
        std::function<void()> whenClicked = [] {};
    };
    /// Ends with the object of whoever asks. Tells the player when there is no video.
    static void Start(const Engine::Component& asker, Terms terms);

private:
    void InitAdsEvent();
    /// It hears nothing more, and makes room for the next offer.
    void RemoveAdsEvent();
    void Finish();

    inline static Engine::Ref<RewardedOffer> current;
    Terms terms;
    bool watched = false;
};

}  // namespace Velmora::UI
