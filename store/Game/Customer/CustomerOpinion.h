#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "engine/text/Wording.h"

namespace Velmora::Data::Products {
struct ProductData;
}
namespace Velmora::UI {
class CustomerSpeechBubble;
}

namespace Velmora::Game {

/// A customer's opinion of the shop, which he tells everybody. Each kind of disappointment costs the player experience
/// once per customer, and only a limited number of times a day.
class CustomerOpinion {
public:
    /// Raised before experience is lost, with the entry of "DayReport" that counts this complaint.
    inline static Engine::StaticEvent<const char*> OnComplaint;

    CustomerOpinion() = default;
    explicit CustomerOpinion(const Engine::Ref<UI::CustomerSpeechBubble>& bubble) : bubble(bubble) {}

    void FindsTooExpensive(const Data::Products::ProductData& product);
    void CannotFind(const Data::Products::ProductData& product);
    /// On the way out, he repeats what bothered him.
    void SaysGoodbye() const;
    /// Says why, even if he kept it to himself so far.
    void LeavesWithNothing() const;
    /// Says an entry of "CustomerMessages", or nothing for none.
    void Says(const char* entry) const;

private:
    void Show(const Engine::Wording& message) const;
    static bool TakesBlame(bool& alreadyTaken, const char* complaint);

    Engine::Ref<UI::CustomerSpeechBubble> bubble;
    bool addedExpensiveXP = false;
    bool addedNoFoundProductXP = false;
    Engine::Wording disappointment;  // the last one, whether he said it or not
    Engine::Wording notFoundProductMessage;
    Engine::Wording productExpensiveMessage;
};

}  // namespace Velmora::Game
