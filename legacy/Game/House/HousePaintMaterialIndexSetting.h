#pragma once

#include <vector>

namespace Hollwick {

/// The distance at which a model is used: the farther, the simpler.
enum class HousePaintMaterialLodType { Lod1, Lod2, Lod3, Lod4 };

struct HousePaintLodMaterialIndex {
    int materiaIndex = 0;
    HousePaintMaterialLodType type = HousePaintMaterialLodType::Lod1;
};

/// Which materials of a house's models a paint changes.
struct HousePaintMaterialIndexSetting {
    int materialID = 0;
    int selectedPaintID = 0;
    bool insideWall = false, outsideWall = false, ground = false;
    std::vector<HousePaintLodMaterialIndex> housePaintMaterialIndexData;
};

struct HousePaintMaterialIndexSettingHolder {
    std::vector<HousePaintMaterialIndexSetting> settings;
};

}  // namespace Hollwick
