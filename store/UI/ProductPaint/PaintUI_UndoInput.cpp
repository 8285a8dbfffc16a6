/*
 * Turns held undo keys into calls of the painting hand's Undo, checking every frame and timing the
 * repeats with a countdown that starts afresh at each new press.
 */
#include "store/UI/ProductPaint/PaintUI_UndoInput.h"

#include <utility>

#include "engine/app/Keyboard.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Velmora::Game::ProductPaint::UI {

using Engine::KeyCode;

void PaintUI_UndoInput::OnWake() { canvasGroup = Owner().Get<Engine::CanvasGroup>(); }

bool PaintUI_UndoInput::AreHeld() const {
    // A quick press may begin and end within one frame.
    const auto isHeld = [](KeyCode key) { return Engine::Input::IsDown(key) || Engine::Input::WentUp(key); };
    return canvasGroup->alpha > 0.5f && isHeld(Engine::Keyboard::KeyWith('z')) &&
           (isHeld(KeyCode::LeftControl) || isHeld(KeyCode::RightControl));
}

void PaintUI_UndoInput::OnFrame() {
    constexpr float BeforeMore = 0.5f, Between = 0.1f;
    const bool areHeld = AreHeld(), isFirst = !std::exchange(wereHeld, areHeld);
    if (!areHeld) return;
    // A new press undoes at once, the next undo follows after 0.5 seconds, and later ones 0.1
    // seconds apart. Unscaled time keeps this pace whatever the game's time scale.
    untilNext = isFirst ? 0 : untilNext - Engine::Time::UnscaledDelta();
    if (untilNext > 0) return;
    hand->Undo();
    untilNext = isFirst ? BeforeMore : Between;
}

}  // namespace Velmora::Game::ProductPaint::UI
