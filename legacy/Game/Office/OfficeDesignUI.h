#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Hollwick {

class OfficeDesignKind;

/// The designs of one kind. Pressing one puts it on the office; one that isn't the player's yet comes off again unless
/// he buys it.
class OfficeDesignUI : public Engine::Component {
public:
    const OfficeDesignKind* kind = nullptr;
    std::vector<Engine::Ref<Engine::Button>> itemSelectButtons;           // in the order of the catalogue
    std::vector<Engine::Ref<Engine::SceneObject>> itemSelectButtonsBack;  // on what the office wears for good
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
