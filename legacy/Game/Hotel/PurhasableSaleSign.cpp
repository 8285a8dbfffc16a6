/*
 * A sign shows a price and, when used, asks the player whether to buy. Only after approval does
 * TryPurchase attempt the payment, and only if that succeeds does the derived class's Purchase
 * hand over the goods.
 */
#include "legacy/Game/Hotel/PurhasableSaleSign.h"

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

void PurhasableSaleSign::OnWake() {
    // A manager that was set beforehand is kept.
    if (!motelManager) motelManager = Owner().GetInParents<MotelManager>();
}

void PurhasableSaleSign::OnStart() {
    Interactable::OnStart();
    UpdatePriceText(buyPrice);
}

void PurhasableSaleSign::UpdatePriceText(int price) const {
    for (const auto& side : priceText) side->SetText(Engine::FormatDollars(price));
}

bool PurhasableSaleSign::TryPurchase() const {
    return Velmora::Game::PlayerDatabase::Instance()->TryBuy(buyPrice, true);
}

void PurhasableSaleSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    QuestionUI::Instance->OpenQuestionUI({"Motel", question, {Engine::FormatDollars(buyPrice)}}).OnApprove([this] {
        // The payment is tried on approval, not when the question opens, so a refusal costs
        // nothing.
        if (TryPurchase()) Purchase();
    });
}

}  // namespace Hollwick::Motel
