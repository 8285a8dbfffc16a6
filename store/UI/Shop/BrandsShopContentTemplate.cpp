/*
 * Fills a brand's card from its data and from a state that the caller has worked out.
 */
#include "store/UI/Shop/BrandsShopContentTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/ScriptableObjects/Brands/BrandsData.h"
#include "store/UI/Caption.h"

namespace Velmora::Game::PC {

using Velmora::UI::Caption;

void BrandsShopContentTemplate::Show(const Data::Brands::BrandsData& brand, State state) {
    brand.brandIcon.ShowIn(*brandIcon);
    nameText->SetText(brand.name);
    priceText->SetText(Engine::FormatDollars(brand.unlockPrice));
    // Set in every state, because the caller decides whether the level is visible.
    levelText->SetText(Caption::Level(brand.unlockLevel));
    priceText->Owner().SetActive(state == State::ForSale);
    lockIcon->SetActive(state == State::Locked);
    unlockedTick->SetActive(state == State::Unlocked);
    // The full alpha is set as well, since the same card may have shown a locked brand before.
    button->Owner().Require<Engine::CanvasGroup>().alpha = state == State::Locked ? 0.6f : 1;
}

}  // namespace Velmora::Game::PC
