#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// An animal that rides in the back of a farm truck.
class AnimalData : public Engine::Record {
public:
    int animalID = 0, textureID = 0;

    AnimalData() = default;
    AnimalData(int animalID, int textureID) : animalID(animalID), textureID(textureID) {}
    void Visit(Engine::Fields& fields) override { fields("animalID", animalID)("textureID", textureID); }
};

}  // namespace Hollwick
