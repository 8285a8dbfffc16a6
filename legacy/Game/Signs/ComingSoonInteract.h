#pragma once

#include "framework/Interaction/Interactable.h"
#include "legacy/Game/Signs/ComingSoonType.h"

namespace Hollwick {

/// Tells about something that isn't offered yet.
class ComingSoonInteract : public Trekmont::Interactable {
public:
    ComingSoonType type{};

    void OnStart() override;
};

}  // namespace Hollwick
