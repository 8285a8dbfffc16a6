#pragma once

#include <string>

#include "engine/storage/Record.h"

namespace Hollwick {

/// A photograph of a house, as text; empty until one is taken.
class PlayerHouseScreenShots : public Engine::Record {
public:
    int screenShootID = 0;
    std::string pictureBas64;

    void Visit(Engine::Fields& fields) override {
        fields("screenShootID", screenShootID)("pictureBas64", pictureBas64);
    }
};

}  // namespace Hollwick
