#pragma once

#include "framework/Interaction/Interactable.h"

namespace Trekmont::BuildingSystem {

struct CarriableDefinition;

/// One unit of a building material that lies in the world. Using it takes it into the arms.
class Carriable : public Interactable {
public:
    const CarriableDefinition* m_Definition = nullptr;

    void OnInteract(ICharacter& character) override;
};

}  // namespace Trekmont::BuildingSystem
