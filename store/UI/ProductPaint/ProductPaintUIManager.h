#pragma once

#include <optional>
#include <vector>

#include "engine/scene/Component.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

/// The screen of the studio: the tools, the chosen one's options, and what it costs.
class ProductPaintUIManager : public Engine::Component {
public:
    struct Tool {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::SceneObject> options;
        std::optional<PaintingHand::Tool> hand;  // none: what is painted on is chosen
        std::optional<bool> forBags;             // none: for everything but uniforms' cloth
    };
    std::vector<Tool> tools;
    Engine::Ref<Engine::SceneObject> rail;   // of the tools
    Engine::Ref<Engine::SceneObject> panel;  // holds the options, and slides away with them
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::Label> title;
    Engine::Ref<Engine::Button> buyButton, leaveButton, undoButton, undoAllButton;
    Engine::Ref<Engine::SceneObject> exportImportUIParent;  // uniforms have none

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    /// Once more puts its options away.
    void Choose(int tool);
    void Slide(bool in);
    float FreeMiddle() const;
    int chosen = -1;
    bool isOpen = true;
};

}  // namespace Velmora::Game::ProductPaint::UI
