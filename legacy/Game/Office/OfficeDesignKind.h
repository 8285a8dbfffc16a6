#pragma once

#include <array>

#include "legacy/Game/Office/OfficeDesignSettings.h"
#include "legacy/Game/Skills/SkillPointValues.h"
#include "store/Managers/Profile/PlayerOfficeDesignData.h"

namespace Hollwick {

class OfficeController;

/// One of the things about the office that are chosen from a list, such as its floor: where the choices are, where the
/// player's profile stores the chosen one, and how to show it.
class OfficeDesignKind {
public:
    using Data = Velmora::Game::PlayerOfficeDesignData;

    static const OfficeDesignKind InsideWalls, InsideGround, InsideFurniture, OutsideWalls, OutsideGround,
        OutsideFurniture, SignModels;
    static const std::array<const OfficeDesignKind*, 7> All;

    const OfficeDesignSettings::Items& In(const OfficeDesignSettings& catalogue) const { return catalogue.*items; }
    const OfficeDesignSettings::Items& Items() const;
    int Chosen() const;
    bool IsUnlocked(int index) const;
    /// Makes the choice permanent; only for unlocked designs.
    void Choose(int index) const;
    /// Pays, unlocks and chooses, or tells the player that there is too little money.
    bool TryBuy(int index) const;
    void Show(OfficeController& office, int index) const { (office.*show)(index); }

private:
    OfficeDesignKind(OfficeDesignSettings::Items OfficeDesignSettings::*items, int Data::*chosen,
                     Data::Unlocks Data::*unlocks, void (OfficeController::*show)(int), SkillPointType experience)
        : items(items), chosen(chosen), unlocks(unlocks), show(show), experience(experience) {}

    OfficeDesignSettings::Items OfficeDesignSettings::*items;
    int Data::*chosen;
    Data::Unlocks Data::*unlocks;
    void (OfficeController::*show)(int);
    SkillPointType experience;
};

}  // namespace Hollwick
