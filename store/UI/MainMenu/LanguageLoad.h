#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Dropdown;
}

namespace Velmora::UI {

/// Lets the player choose his language.
class LanguageLoad : public Engine::Component {
public:
    Engine::Ref<Engine::Dropdown> dropDown;

    void OnWake() override;
    void OnEnable() override;

private:
    void OnValueChanged(int index);
    void ShowSelected();
};

}  // namespace Velmora::UI
