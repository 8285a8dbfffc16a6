/*
 * Builds the button over the shop that opens the gem exchange, and the card with its three offers.
 * Both belong to one VlrMobilUI, which gets references to the button, its parent and the card, and
 * whose methods are called by the offers and by the events of the paint scene. The button and the
 * card are on separate canvases, with the card's above.
 */
#include "content/screens/MobileOverlay.h"

#include <string>

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Ui.h"
#include "mobile/BesideClock.h"
#include "mobile/ShownInShop.h"
#include "mobile/VlrMobilUI.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/UI/HidesWithHud.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;

// The two amounts only label the button. The method behind buy takes no arguments, so what is
// really exchanged is decided there and has to agree with the numbers passed here.
void AddOffer(SceneObject& offers, int gems, int money, VlrMobilUI& overlay, void (VlrMobilUI::*buy)()) {
    auto& offer = Ui::AddButton(offers, std::to_string(gems) + " gems", ControlStyle::Dark, "");
    offer.Owner().Get<Rect>()->Sized(0, 72);
    const auto add = [&offer](const char* icon, const Engine::Wording& text, const char* colour) {
        Ui::AddIcon(offer.Owner(), "icon", icon, 28, colour);
        Ui::AddLabel(offer.Owner(), "amount", text, 24, colour);
    };
    add("gem", std::to_string(gems), "gem");
    Ui::AddIcon(offer.Owner(), "for", "forward", 24, "textOnDarkMuted");
    // The lambda keeps its own copy of the amount, because the wording is used after this call has
    // returned.
    add("coin", Engine::Wording([money] { return Engine::FormatMoney(money); }), "positiveOnDark");
    offer.OnClick.Add(&overlay, buy);
    ScreenParts::AddClickSound(offer);
}

}  // namespace

void AddMobileOverlay(SceneObject& object) {
    auto& overlay = object.Add<VlrMobilUI>();
    auto& corner = ScreenParts::AddCanvas(object, "overlay", 10);  // below every page that covers the shop
    auto& buttons = Ui::AddObject(ScreenParts::AddPage(corner), "buttons");
    buttons.Get<Rect>()->Fill();
    buttons.Add<ShownInShop>();
    auto& open = ScreenParts::AddIconButton(buttons, "exchange gems", "gem");
    open.style = ControlStyle::Hud;
    open.Owner().Add<UI::HidesWithHud>();
    open.Owner().Add<BesideClock>();
    BoundKey::Bind(open, Inputs::InputKeyType::ExchangeGems);
    // Bind has to come first: it is what gives the button the KeyCap that is fetched here.
    open.Owner().Get<KeyCap>()->onlyEscape = false;
    overlay.uiParent = buttons;
    // The button is taken away while the paint scene is open and comes back when it closes.
    Game::PaintSceneEvents::OnPaintSceneOpen.Add(&overlay, &VlrMobilUI::DeActivePopupButton);
    Game::PaintSceneEvents::OnPaintSceneClose.Add(&overlay, &VlrMobilUI::ActivePopupButton);
    overlay.popUpSellGem = open;

    auto& canvas = ScreenParts::AddCanvas(object, "exchange", 21);
    const auto card = ScreenParts::AddCard(canvas, "gem exchange", "Exchange gems", {460, 368});
    card.root.SetActive(false);
    card.close.key = Engine::KeyCode::Escape;
    overlay.popUpSellGemUi = card.root;
    overlay.backButton = card.close;
    auto& offers = Ui::Column(card.content, "offers", 14);
    // Three offers of 72 and two gaps of 14 need 244 of the card's 368, and the rest is left for
    // its head and margins.
    offers.Get<Rect>()->Fill();
    // The rate is the same in each offer, 1,000 for a gem.
    AddOffer(offers, 10, 10'000, overlay, &VlrMobilUI::InApMoneyOne);
    AddOffer(offers, 30, 30'000, overlay, &VlrMobilUI::InApMoneyTwo);
    AddOffer(offers, 90, 90'000, overlay, &VlrMobilUI::InApMoneyTheree);
}

}  // namespace Velmora
