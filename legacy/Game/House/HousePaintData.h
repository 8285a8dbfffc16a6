#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// The paint that was chosen for one part of a house.
class HousePaintData : public Engine::Record {
public:
    HousePaintData() = default;
    HousePaintData(int materialID, int selectedPaintID) : materialID(materialID), selectedPaindID(selectedPaintID) {}

    int materialID = 0;
    int selectedPaindID = 0;

    void Visit(Engine::Fields& fields) override {
        fields("materialID", materialID)("selectedPaindID", selectedPaindID);
    }
};

}  // namespace Hollwick
