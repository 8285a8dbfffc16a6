#pragma once

#include <vector>

#include "legacy/Game/House/HousePaintData.h"

namespace Hollwick {

/// How a house is painted. What nobody has painted is as it was built.
class HousePaintDataHolder : public Engine::Record {
public:
    static constexpr int InsideWalls = 0, OutsideWalls = 1, Ground = 2;  // materials, by their ids

    std::vector<HousePaintData> housePaintData;

    /// None until that part is painted.
    const HousePaintData* GetPaintData(int matID) const;
    /// 0 is the paint that it was built with.
    int PaintOf(int matID) const;
    void Paint(int matID, int paint);

    void Visit(Engine::Fields& fields) override { fields("housePaintData", housePaintData); }
};

}  // namespace Hollwick
