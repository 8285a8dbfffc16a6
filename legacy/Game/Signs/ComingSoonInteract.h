#pragma once

#include "framework/Interaction/Interactable.h"
#include "legacy/Game/Signs/ComingSoonType.h"

namespace Hollwick {

/// Announces something that isn't available yet.
class ComingSoonInteract : public Trekmont::Interactable {
public:
    ComingSoonType type{};

    void OnStart() override;
};

}  // namespace Hollwick
