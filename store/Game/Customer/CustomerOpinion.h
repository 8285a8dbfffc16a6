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

/// What a customer thinks of the shop, and tells everybody. Each kind of disappointment costs the player once a
/// customer, and only so often a day.
class CustomerOpinion {
public:
    /// Before experience is lost: the entry of "DayReport" that counts this complaint.
    inline static Engine::StaticEvent<const char*> OnBlamed;

    CustomerOpinion() = default;
    explicit CustomerOpinion(const Engine::Ref<UI::CustomerSpeechBubble>& bubble) : bubble(bubble) {}

    void FindsTooDear(const Data::Products::ProductData& product);
    void Misses(const Data::Products::ProductData& product);
    /// Repeats what bothered him, on the way out.
    void SaysGoodbye() const;
    /// Says why, even if he kept it to himself so far.
    void LeavesWithNothing() const;
    /// An entry of "CustomerMessages"; none says nothing.
    void Says(const char* entry) const;

private:
    void Show(const Engine::Wording& message) const;
    static bool TakesBlame(bool& alreadyTaken, const char* complaint);

    Engine::Ref<UI::CustomerSpeechBubble> bubble;
    bool addedExpensiveXP = false;
    bool addedNoFoundProductXP = false;
    Engine::Wording disappointment;  // the last one, said or not
    Engine::Wording notFoundProductMessage;
    Engine::Wording productExpensiveMessage;
};

}  // namespace Velmora::Game
