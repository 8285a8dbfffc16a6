/*
 * Fills one card of the design list from a slot and the product painted for it. The slot's
 * isUnlocked and the presence of a product choose one of three faces: locked, empty or for sale.
 * The player's level then decides what a locked card asks for, the level or the price.
 */
#include "store/UI/Shop/ProductDesignSlotTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/ProductDesignSlotData.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/ProductPaint/PaintSlotScriptableObject.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/Caption.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Engine::Wording;
using Velmora::UI::Caption;

Wording ProductDesignSlotTemplate::NameOf(int slotIndex) {
    return Wording("General2", "SPECIAL DESIGN") + " " + std::to_string(slotIndex + 1);
}

void ProductDesignSlotTemplate::Show(const ProductPaint::ProductDesignSlotData& slot, int slotIndex,
                                     const Data::Products::ProductData* product) {
    const auto& data = slot.PaintSlotScriptableObject->slotData;
    const bool isOldEnough = PlayerDatabase::Instance()->level >= data.unlockLevel;
    // A locked slot can be selected once the level is reached, so that the page can offer to
    // unlock it.
    button->SetInteractable(slot.isUnlocked || isOldEnough);
    lockedParent->SetActive(!slot.isUnlocked);
    unlockedParent->SetActive(slot.isUnlocked && product);
    emptyParent->SetActive(slot.isUnlocked && !product);

    const auto name = NameOf(slotIndex);
    specialDesignHeaderName->SetText(name);
    emptyText->SetText(name);
    levelParent->SetActive(!isOldEnough);
    levelText->SetText(Caption::Level(data.unlockLevel));
    // The opposite of levelParent, so the card shows the required level or the price, not both.
    unlockPriceText->Owner().SetActive(isOldEnough);
    unlockPriceText->SetText(Engine::FormatDollars(data.unlockPrice));
    if (!product) return;

    const int pack = product->GetMarketBuyCount();
    Caption::ShowStock(*stockText, *product);
    dressGenderAndTypeText->SetText(Wording(std::to_string(pack) + "x ") +
                                    Utility::ProductsLocalizationUtility::GetDressName(*product));
    // marketPrice is for one unit: at 12.50 and a pack of 4 the label reads 50 dollars.
    productBuyPriceText->SetText(Engine::FormatDollars(product->marketPrice * static_cast<float>(pack)));
    data.brandLogo.ShowIn(*brandIcon);
    product->marketIcon.ShowIn(*dressIcon);
}

}  // namespace Velmora::Game::PC
