#include "store/UI/ProductPaint/ProductPaintUIManager.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintScene.h"

namespace Velmora::Game::ProductPaint::UI {

using Engine::Wording;

void ProductPaintUIManager::OnWake() {
    auto* scene = PaintScene::Instance.Get();
    buyButton->OnClick.Add(scene, &PaintScene::BuyCustomizeButtonClick);
    leaveButton->OnClick.Add(scene, &PaintScene::Leave);
    undoButton->OnClick.Add(&*hand, &PaintingHand::Undo);
    undoAllButton->OnClick.Add(&*hand, &PaintingHand::UndoAll);
    for (int i = 0; i < static_cast<int>(tools.size()); ++i) {
        tools[i].button->OnClick.Add(this, [this, i] { Choose(i); });
    }
}

void ProductPaintUIManager::OnEnable() {
    const auto& scene = *PaintScene::Instance;
    const auto type = scene.PaintType();
    const bool isBag = type == SelectedPaintType::ShoppingBagPaint;
    const bool isUniform = type == SelectedPaintType::WorkerTshirtPaint;
    title->SetText(isBag ? Wording("Studio", "Shopping bag")
                   : isUniform
                       ? Wording("Studio", "Staff uniform")
                       : Wording("Studio", "Special design", {std::to_string(scene.SelectedSlotDataIndex() + 1)}));
    buyButton->SetText(Wording("Studio", "Buy", {std::to_string(scene.Price())}));
    exportImportUIParent->SetActive(!isUniform);
    int first = -1;
    for (int i = 0; i < static_cast<int>(tools.size()); ++i) {
        const bool offered = tools[i].hand || (!isUniform && tools[i].forBags == isBag);
        tools[i].button->Owner().SetActive(offered);
        if (offered && first < 0) first = i;
    }
    chosen = -1;
    Choose(first);
}

void ProductPaintUIManager::OnFrame() {
    PaintScene::Instance->middle = FreeMiddle();
    using Engine::Input;
    using Engine::KeyCode;
    const bool control = Input::IsDown(KeyCode::LeftControl) || Input::IsDown(KeyCode::RightControl);
    if (control && Input::WentDown(KeyCode::Z)) hand->Undo();
    undoButton->SetInteractable(hand->CanUndo());
    undoAllButton->SetInteractable(hand->CanUndo());
}

/// Between the tools and their options, whichever side they are on.
float ProductPaintUIManager::FreeMiddle() const {
    const auto first = rail->Get<Engine::Rect>()->Laid(), second = panel->Get<Engine::Rect>()->Laid();
    const bool inOrder = first.min.x < second.min.x;
    const float left = inOrder ? first.max.x : second.max.x, right = inOrder ? second.min.x : first.min.x;
    const auto screen = Engine::Canvas::ScreenSize();
    return ((std::max(left, 0.0f) + std::min(right, screen.x)) / 2 - screen.x / 2) / screen.y;
}

void ProductPaintUIManager::Choose(int tool) {
    const bool again = chosen == tool;
    chosen = tool;
    for (int i = 0; i < static_cast<int>(tools.size()); ++i) {
        tools[i].button->SetSelected(i == tool);
        tools[i].options->SetActive(i == tool);
    }
    // While the cloth is chosen, a touch paints all the same.
    hand->Choose(tools[tool].hand.value_or(PaintingHand::Tool::Brush));
    Slide(!again || !isOpen);
}

void ProductPaintUIManager::Slide(bool in) {
    if (std::exchange(isOpen, in) == in) return;
    auto& rect = *panel->Get<Engine::Rect>();
    constexpr float Margin = 24, Duration = 0.5f;
    const float side = rect.pivot.x > 0.5f ? -1.0f : 1.0f;  // from the right, but for languages written that way
    const float x = side * (in ? Margin : -rect.size.x - 4 * Margin);
    Engine::Tween::Value(
        *panel, [&rect] { return rect.anchoredPosition.x; }, [&rect](float now) { rect.anchoredPosition.x = now; }, x,
        Duration)
        .SetEase(in ? Engine::Ease::BackOut : Engine::Ease::BackIn)
        .SetId(panel->InstanceId());
}

}  // namespace Velmora::Game::ProductPaint::UI
