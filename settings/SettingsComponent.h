#pragma once

#include "engine/scene/Component.h"

namespace Tunewell {

class TunewellRunner;
struct SettingsProfile;

/// A control of the settings screens. It holds no value of its own: it shows and edits the runner's view profile.
class SettingsComponent : public Engine::Component {
public:
    /// What the player chooses takes effect at once, without the apply button.
    bool autoApply = false;

    virtual void Initialize(TunewellRunner& runner);
    virtual void UpdateComponent(const SettingsProfile& settings) = 0;
    virtual void AutoApply() = 0;

    void OnWake() override;

protected:
    /// After the player's choice went into the profile.
    void TakeOver();

    Engine::Ref<TunewellRunner> tunewell;
};

}  // namespace Tunewell
