#pragma once

#include <vector>

#include "legacy/Game/House/HousePaintData.h"

namespace Hollwick {

/// How a house is painted. Unpainted parts look as they were built.
class HousePaintDataHolder : public Engine::Record {
public:
    static constexpr int InsideWalls = 0, OutsideWalls = 1, Ground = 2;  // ids of the materials

    std::vector<HousePaintData> housePaintData;

    /// None if that part isn't painted.
    const HousePaintData* GetPaintData(int matID) const;
    /// 0 is the original paint.
    int PaintOf(int matID) const;
    void Paint(int matID, int paint);

    void Visit(Engine::Fields& fields) override { fields("housePaintData", housePaintData); }
};

}  // namespace Hollwick
