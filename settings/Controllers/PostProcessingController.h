#pragma once

#include "settings/Controllers/SlotControllers.h"

namespace Tunewell {

/// Whether the picture takes on the mood of the hour, and of what happens to the player.
class PostProcessingController : public RendererFeatureController {
public:
    /// Indices into SettingsProfile::rendererFeatures: shade where things touch, and the mood.
    static constexpr int Contacts = 0, Look = 1;

    PostProcessingController() { id = Look; }
};

}  // namespace Tunewell
