#include "legacy/Game/Car/CarPart.h"

#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

/// Prices climb from one share of the base to another, a step for each part of the kind.
int PriceOf(int id, std::size_t count, int lowShare, int highShare) {
    const int base = GameSettings::Instance->mainAmount * 30;
    const int low = base / lowShare, steps = static_cast<int>(count) - 1;
    return low + (id + 1) * (steps > 0 ? (base / highShare - low) / steps : 0);
}

}  // namespace

int CarPartWheel::Price() const { return PriceOf(ID, CarSettings::Instance->wheels.size(), 25, 5); }
int CarPartStickers::Price() const { return PriceOf(ID, CarSettings::Instance->stickers.size(), 20, 4); }

}  // namespace Hollwick
