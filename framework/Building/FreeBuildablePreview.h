/*
 * Lets a single piece be its own preview, with its centre and saved state taken from the object it
 * sits on.
 */
#pragma once

#include "framework/Building/BuildablePreview.h"

namespace Trekmont::BuildingSystem {

/// On a piece that stands alone.
class FreeBuildablePreview : public BuildablePreview {
public:
    void EnablePreview() override;
    void CancelPreview() override;
    // While the place is occupied, AddMaterial takes nothing and says what hinders it.
    bool CanAddBuildMaterials() const override { return !IsOccupied(Piece()); }

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnAllBuildablesComplete() override;
    Engine::Vec3 CalculateCenter() const override;

private:
    Buildable& Piece() const;
};

}  // namespace Trekmont::BuildingSystem
