#pragma once

#include <map>
#include <optional>

#include "engine/core/Event.h"
#include "engine/paint/MeshCanvas.h"
#include "engine/paint/PaintBrush.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Box;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {

class PaintablePreviewModelController;

/// What a finger or the mouse does in the studio: it paints where it touches the model, and turns the model everywhere
/// else, or without a tool. Belongs on the free part of the screen, where the model is.
class PaintingHand : public Engine::Component, public Engine::IPointerListener {
public:
    enum class Tool { None, Brush, Eraser, Sticker };

    Engine::Ref<Engine::SceneObject> turntable;
    Engine::Ref<Engine::Box> ring;  // around the area the brush would paint
    Engine::Event<float> OnTurned;  // degrees from the front

    void Choose(Tool newTool);
    Tool Chosen() const { return tool; }
    Engine::PaintBrush brush;

    /// The next sticker, upright. Those already on the model don't change.
    void TakeSticker(std::shared_ptr<const Engine::Texture> picture);
    /// Changes the next stickers, and the last one unless something else has been painted since.
    void SetSticker(const Engine::MeshCanvas::Sticker& value);
    const Engine::MeshCanvas::Sticker& Sticker() const { return sticker; }

    void SetModel(PaintablePreviewModelController* newModel);
    /// Paints the whole model in the brush's colour.
    void PaintAll();
    /// Replaces the painting.
    void Load(const Engine::Texture& picture);
    bool CanUndo() const;
    void Undo();
    void UndoAll();
    /// 0 shows the front.
    void TurnTo(float degrees);
    float Turned() const { return turn; }
    /// The magnification, from 1, and where the camera looks: -1 at the model's foot, 1 at its top.
    float Zoom() const { return zoom; }
    float Height() const { return height; }

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnScroll(Engine::PointerEvent& event) override;
    void OnFrame() override;
    void OnDisable() override { fingers.clear(); }

private:
    using Spot = Engine::MeshCanvas::Spot;
    std::optional<Spot> Find(Engine::Vec2 screenPoint) const;
    void PaintTo(Engine::Vec2 screenPoint);
    void Stick(const Spot& spot);
    void ShowRing();
    bool IsSticking() const { return tool == Tool::Sticker; }
    void Look(Engine::Vec2 drag, float nearer);

    Trekmont::SoundPlayer stickSound{"place_soft"};
    Tool tool = Tool::Brush;
    Engine::MeshCanvas::Sticker sticker;
    Engine::Ref<PaintablePreviewModelController> model;
    float turn = 0;
    float zoom = 1;
    float height = 0;

    std::map<int, Engine::Vec2> fingers;  // touching the screen, in pixels
    bool isPainting = false;              // else they turn the model
    std::optional<Spot> last;             // last position of the brush
    std::optional<Spot> loose;            // the last sticker, while it can still be changed
    Engine::Vec2 lastPoint{0};
};

}  // namespace Velmora::Game::ProductPaint
