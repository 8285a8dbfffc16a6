/*
 * Keeps the chosen paints as a short list, in which Paint removes a part's old entry before adding
 * the new one.
 */
#include "legacy/Game/House/HousePaintDataHolder.h"

#include <algorithm>

namespace Hollwick {

// The pointer leads into the vector, so don't keep it across a call of Paint.
const HousePaintData* HousePaintDataHolder::GetPaintData(int matID) const {
    const auto found = std::ranges::find(housePaintData, matID, &HousePaintData::materialID);
    return found == housePaintData.end() ? nullptr : &*found;
}

int HousePaintDataHolder::PaintOf(int matID) const {
    const auto* data = GetPaintData(matID);
    return data ? data->selectedPaindID : 0;
}

void HousePaintDataHolder::Paint(int matID, int paint) {
    std::erase_if(housePaintData, [matID](const auto& data) { return data.materialID == matID; });
    housePaintData.emplace_back(matID, paint);
}

}  // namespace Hollwick
