#pragma once

#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"

namespace Trekmont::UISystem {

/// Begins a structure with its first piece; the others are chosen while building. It looks as it was authored.
class CustomBuildingSlotUI : public BuildableSlotUI {
public:
    void UpdateRequirementsUI() override {}

    void OnStart() override;
};

}  // namespace Trekmont::UISystem
