#include "framework/UISystem/MessagePlace.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"

namespace Trekmont::UISystem {

MessagePlace::Hold MessagePlace::Take(Spot spot) {
    Hold hold(new Spot(spot), [](const Spot* given) {
        std::erase(*held, given);
        delete given;
        if (instance) instance->Follow();
    });
    held->push_back(hold.get());
    if (instance) instance->Follow();
    return hold;
}

void MessagePlace::OnWake() {
    instance = this;
    Follow();
}

void MessagePlace::Follow() const {
    if (!header || !side) return;  // the scene ends
    const Spot& spot = held->empty() ? usual : *held->back();
    const auto& [shown, hidden] = spot.isInHeader ? std::tie(header, side) : std::tie(side, header);
    hidden->SetActive(false);
    shown->SetActive(true);
    shown->Get<Engine::Rect>()->anchoredPosition.y = -spot.fromTop;
}

}  // namespace Trekmont::UISystem
