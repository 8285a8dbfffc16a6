#pragma once

#include "engine/core/Math.h"
#include "engine/storage/Record.h"

namespace Hollwick {

/// Where the scale model of a house stands, relative to the middle of its table.
class SpawnedHouseBoxDatas : public Engine::Record {
public:
    int houseNo = 0;
    int houseModelIndex = 0;  // of the settings' house models
    Engine::Vec3 localPosition{0};
    Engine::Vec3 localEulerAngles{0};

    void Visit(Engine::Fields& fields) override {
        fields("houseNo", houseNo)("houseModelIndex", houseModelIndex);
        fields("localPosition", localPosition)("localEulerAngles", localEulerAngles);
    }
};

}  // namespace Hollwick
