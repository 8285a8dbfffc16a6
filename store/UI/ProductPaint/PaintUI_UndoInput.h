#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}
namespace Velmora::Game::ProductPaint {
class PaintingHand;
}

namespace Velmora::Game::ProductPaint::UI {

/// Control and Z undo the last stroke; held down, they undo one after the other. They do nothing while the CanvasGroup
/// of the same object is faded.
class PaintUI_UndoInput : public Engine::Component {
public:
    Engine::Ref<PaintingHand> hand;

    void OnWake() override;
    void OnFrame() override;

private:
    bool AreHeld() const;

    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    bool wereHeld = false;
    float untilNext = 0;  // seconds
};

}  // namespace Velmora::Game::ProductPaint::UI
