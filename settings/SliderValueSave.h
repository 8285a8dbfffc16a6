#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Slider;
}

namespace Tunewell {

/// Saves a slider's value on the device.
class SliderValueSave : public Engine::Component {
public:
    std::string key;
    Engine::Ref<Engine::Slider> slider;  // else the one on its object

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void Keep() const;
};

}  // namespace Tunewell
