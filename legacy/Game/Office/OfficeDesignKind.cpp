/*
 * Ties each kind of design to its list in the catalogue, its two fields in the profile, the office
 * method that shows it and the skill that a purchase trains. Callers then need only a kind and an
 * index. Reading goes through Chosen, which clamps without changing what is stored: with five
 * designs, a stored 7 reads as 4. Writing goes through Choose, which TryBuy also uses once it has
 * paid and unlocked.
 */
#include "legacy/Game/Office/OfficeDesignKind.h"

#include <algorithm>

#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Office = OfficeController;
using Settings = OfficeDesignSettings;
using Kind = OfficeDesignKind;
using Velmora::Game::PlayerDatabase;

// These constants hold only pointers to members, so they can be built before the settings or the
// profile exist; both are looked up at each call.
const Kind Kind::InsideWalls(&Settings::insideWallTextureItem, &Data::currentInsideWallMatsID,
                             &Data::insideWallTextureItem, &Office::UpdateInsideWall,
                             SkillPointType::OfficeInnerDecoration);
const Kind Kind::InsideGround(&Settings::insideGroundTextureItem, &Data::currentInsideGroundMatsID,
                              &Data::insideGroundTextureItem, &Office::UpdateInsideGround,
                              SkillPointType::OfficeInnerDecoration);
const Kind Kind::InsideFurniture(&Settings::insideFurnuriteItems, &Data::currentInsideFurnuriteItemID,
                                 &Data::insideFurnuriteItems, &Office::UpdateInsideFurnuriteItems,
                                 SkillPointType::OfficeInnerDecoration);
const Kind Kind::OutsideWalls(&Settings::outsideWallTextureItem, &Data::currentOutsideWallMatID,
                              &Data::outsideWallTextureItem, &Office::UpdateOutsideWall,
                              SkillPointType::OfficeOuterDecoration);
const Kind Kind::OutsideGround(&Settings::outsideGroundTextureItem, &Data::currentOutsideGroundMatID,
                               &Data::outsideGroundTextureItem, &Office::UpdateOutsideGround,
                               SkillPointType::OfficeOuterDecoration);
const Kind Kind::OutsideFurniture(&Settings::outsideFurnuriteItems, &Data::currentOutsideFurnuriteItemID,
                                  &Data::outsideFurnuriteItems, &Office::UpdateOutSideFurnuriteItems,
                                  SkillPointType::OfficeOuterDecoration);
const Kind Kind::SignModels(&Settings::tabelaModelSettings, &Data::officeSignModelID, &Data::officeSignModelUnlocks,
                            &Office::UpdateModel, SkillPointType::OfficeOuterDecoration);
const std::array<const Kind*, 7> Kind::All{&InsideWalls,   &InsideGround,     &InsideFurniture, &OutsideWalls,
                                           &OutsideGround, &OutsideFurniture, &SignModels};

namespace {
// Returns a reference, so that Choose and TryBuy change the profile itself and not a copy.
Kind::Data& Design() { return PlayerDatabase::Instance()->officeDesignData; }
}  // namespace

const Settings::Items& Kind::Items() const { return In(GameSettings::Instance->officeDesignSettings); }

/// A design that is no longer in the catalogue counts as the last one.
int Kind::Chosen() const { return std::clamp(Design().*chosen, 0, static_cast<int>(Items().size()) - 1); }

bool Kind::IsUnlocked(int index) const { return Data::IsUnlocked(Design().*unlocks, index); }

// Ignores a locked design, so a caller may pass on whatever the player tries out, and the stored
// choice stays on something he owns.
void Kind::Choose(int index) const {
    if (IsUnlocked(index)) Design().*chosen = index;
}

bool Kind::TryBuy(int index) const {
    // An index outside the list throws here, before any money is taken.
    const int price = Items().at(static_cast<std::size_t>(index)).price;
    // Payment comes first: if it fails, nothing has been unlocked or chosen.
    if (!PlayerDatabase::Instance()->TryBuy(price, true)) return false;
    // Has to come before Choose, which would ignore the design while it is locked.
    Data::Unlock(Design().*unlocks, index);
    Choose(index);
    // Points are given for buying only, not for going back to a design that is already owned.
    SkillTree::AddNewSkillPoint(experience);
    return true;
}

}  // namespace Hollwick
