#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Tunewell {

class TunewellRunner;

/// Makes the button on its object do something to all settings.
class SettingsButton : public Engine::Component {
public:
    void Initialize(TunewellRunner& runner);
    /// After each change of the settings.
    virtual void UpdateButton() {}
    virtual void OnClick() = 0;

    void OnWake() override;

protected:
    Engine::Ref<TunewellRunner> tunewell;
    Engine::Ref<Engine::Button> button;
};

}  // namespace Tunewell
