/*
 * Fills one card of the furniture list, setting each property for both the locked and the unlocked
 * case, so a card that showed another piece keeps nothing of it.
 */
#include "store/UI/Shop/FurnitureShopContentTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/UI/Caption.h"

namespace Velmora::Game::PC {

using Engine::Wording;
using Velmora::UI::Caption;

void FurnitureShopContentTemplate::Show(const Data::Furnitures::FurnitureData& furniture, bool isUnlocked) {
    constexpr float Pale = 0.24f, PaleText = 0.32f;
    furniture.marketIcon.ShowIn(*icon);
    // Replaces the alpha alone, so red, green and blue stay: a locked picture gets 0.24, an
    // unlocked one 1.
    icon->colour = icon->colour.WithAlpha(isUnlocked ? 1 : Pale);
    nameText->SetText(Wording("FurnitureNames", furniture.name));
    nameText->colour = nameText->colour.WithAlpha(isUnlocked ? 1 : PaleText);
    priceText->SetText(Engine::FormatDollars(furniture.marketPrice));
    levelText->SetText(Caption::Level(furniture.unlockLevel));
    lockedParent->SetActive(!isUnlocked);
    unlockedParent->SetActive(isUnlocked);
}

}  // namespace Velmora::Game::PC
