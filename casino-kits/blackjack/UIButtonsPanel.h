#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino::Kit {

/// The buttons for the player's moves. They grow when it is his turn, and shrink away after it.
class UIButtonsPanel : public Engine::Component {
public:
    Engine::Ref<Engine::Button> buttonHit, buttonStand;
    Engine::Ref<Engine::Button> buttonDouble, buttonSplit;  // none at tables that don't offer them

    void ShowButtons(bool showDouble, bool showSplit);
    void HideButtons();

    void OnWake() override;

private:
    void Show(const Engine::Ref<Engine::Button>& button, bool value) const;

    bool isShown = false;
};

}  // namespace Casino::Kit
