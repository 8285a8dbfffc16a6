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

    /// Index into the game's languages. The choice is stored on the device.
    static int Chosen();
    static void Choose(int index);

    void OnWake() override;
    void OnEnable() override;

private:
    void ShowSelected();
};

}  // namespace Velmora::UI
