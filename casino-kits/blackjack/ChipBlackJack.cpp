/*
 * Shows a bet as one chip and slides it around a home place that is read once on waking; each
 * flight's goal is an offset from there.
 */
#include "casino-kits/blackjack/ChipBlackJack.h"

#include "casino-kits/blackjack/Slide.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"

namespace Casino::Kit {

using Engine::Tween;

void ChipBlackJack::OnWake() { initPos = image->anchoredPosition; }

void ChipBlackJack::ShowChips(int sum) {
    constexpr float Seconds = 0.3f;
    constexpr Engine::Vec2 FromThePlayer{60, -180};
    text->SetText(Engine::FormatMoney(sum));
    image->Owner().SetActive(true);
    // A slide still under way would go on moving the chip away from its new start.
    Tween::KillAll(*image);
    image->anchoredPosition = initPos + FromThePlayer;
    Slide(*image, initPos, Seconds);
}

void ChipBlackJack::Clear() { image->Owner().SetActive(false); }

void ChipBlackJack::FlyTo(Engine::Vec2 place) const {
    constexpr float Seconds = 0.3f;
    Slide(*image, initPos + place, Seconds).SetEase(Engine::Ease::SineIn);
}

}  // namespace Casino::Kit
