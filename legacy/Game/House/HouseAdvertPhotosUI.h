#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// All photos that the player has taken of one of his houses. They cover the page until he taps them.
class HouseAdvertPhotosUI : public Engine::Component {
public:
    Engine::Ref<Engine::Button> photoPanel;
    Engine::Ref<Engine::Label> houseNoText;
    std::vector<Engine::Ref<Engine::Image>> photos;  // as many as a house can store

    void OpenUI(int houseNo);
    void CloseUI();

    void OnWake() override;
    void OnDisable() override { CloseUI(); }
};

}  // namespace Hollwick
