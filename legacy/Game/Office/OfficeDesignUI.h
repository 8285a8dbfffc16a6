#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Hollwick {

class OfficeDesignKind;

/// The designs of one kind. Pressing one shows it on the office; unless the player has it or buys it, it is taken off
/// again.
class OfficeDesignUI : public Engine::Component {
public:
    const OfficeDesignKind* kind = nullptr;
    std::vector<Engine::Ref<Engine::Button>> itemSelectButtons;           // in the order of the catalogue
    std::vector<Engine::Ref<Engine::SceneObject>> itemSelectButtonsBack;  // marks the design that the office keeps
    Engine::Ref<Engine::Button> buyButton;

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void Select(int index);
    void ClickedItemBuyButton();
    void ResetItemSelectButtonsBackImage();
    void UpdateBuyButton();

    int selected = 0;
};

}  // namespace Hollwick
