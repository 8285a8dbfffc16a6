#pragma once

#include "framework/Building/BuildablePreview.h"

namespace Trekmont::BuildingSystem {

/// On a piece that stands alone.
class FreeBuildablePreview : public BuildablePreview {
public:
    void EnablePreview() override;
    void CancelPreview() override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    bool CanAddBuildMaterials() const override { return !IsOccupied(Piece()); }
    void OnAllBuildablesComplete() override;
    Engine::Vec3 CalculateCenter() const override;

private:
    Buildable& Piece() const;
};

}  // namespace Trekmont::BuildingSystem
