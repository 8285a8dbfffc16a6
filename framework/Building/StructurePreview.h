#pragma once

#include "framework/Building/BuildablePreview.h"

namespace Trekmont::BuildingSystem {

class StructureManager;

/// Beside a StructureManager: covers all its parts, each of which is finished as soon as it has its own materials.
class StructurePreview : public BuildablePreview {
public:
    void EnablePreview() override;
    void CancelPreview() override;
    bool CanAddBuildMaterials() const override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

    void OnWake() override;

protected:
    void OnBuildComplete(Buildable& piece) override;
    void OnAllBuildablesComplete() override;
    Engine::Vec3 CalculateCenter() const override;

private:
    StructureManager& Structure() const;
};

}  // namespace Trekmont::BuildingSystem
