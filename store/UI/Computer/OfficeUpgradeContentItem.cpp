/*
 * Draws one card of the area lists from a state that its caller has worked out. Show writes texts,
 * colours and visibility afresh each time, so a card can go from one state to another. It sells
 * nothing itself: StoreManagerUI::Fill attaches the clicks.
 */
#include "store/UI/Computer/OfficeUpgradeContentItem.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "store/Game/Office/Areas.h"
#include "store/UI/Caption.h"

namespace Velmora::Game::Computer::UI {

using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Velmora::UI::Caption;

void OfficeUpgradeContentItem::Show(int number, const Areas& area, State state, bool isLevelTooLow, bool isOffered) {
    constexpr struct {
        const char *ground, *number;
    } Looks[] = {{"positiveSoft", "positive"}, {"surfaceDark", "textOnDark"}, {"line", "text"}};  // by State
    // The enum's value is the index, so Looks must keep the order Unlocked, ForSale, Locked.
    const auto& look = Looks[static_cast<std::size_t>(state)];
    const Wording name("Computer", "AREA");
    numberText->SetText(std::to_string(number));
    numberBg->style.fill = Engine::Theme::GetColour(look.ground);
    numberText->colour = Engine::Theme::GetColour(look.number);
    row->name->SetText(name + " " + std::to_string(number));
    // An area that is locked only because an earlier one is unsold still shows its size, such as
    // "4X6" before the name.
    sizeText->SetText(isLevelTooLow && state != State::Unlocked  // a video may have opened it before
                          ? Caption::Level(area.unlockLevel)
                          : Wording(std::to_string(area.xSize) + "X" + std::to_string(area.zSize) + " ") + name);
    priceText->SetText(Engine::FormatDollars(area.unlockPrice));
    row->Show(state == State::Locked ? CardRow::Use::Locked : CardRow::Use::First);
    // Placed after row->Show, so that this alpha is the one that stays.
    if (isOffered) row->end->Get<Engine::CanvasGroup>()->alpha = 1;  // the free offer doesn't need a level
    row->button->Owner().SetActive(state == State::ForSale);
    priceText->Owner().SetActive(state != State::Unlocked);
    unlockedTick->SetActive(state == State::Unlocked);
    // isOffered stays true if the area was bought with money instead, hence the second test. A
    // locked area can still carry the offer.
    adsFreeButton->Owner().SetActive(isOffered && state != State::Unlocked);
}

}  // namespace Velmora::Game::Computer::UI
