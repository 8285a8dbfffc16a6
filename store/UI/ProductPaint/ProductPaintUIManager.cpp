/*
 * Runs the studio's screen around one sliding panel that shows the options of the chosen tool.
 * Enabling it sets title, price and available tools for the kind of thing being painted, then
 * opens a first page. Tool buttons go through Open and Close, which switch pages and the hand's
 * tool and let Slide move the panel. Each frame the free space between the tools and the panel is
 * passed to the paint scene, and the undo buttons follow the hand's history.
 */
#include "store/UI/ProductPaint/ProductPaintUIManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/PanelUI.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game::ProductPaint::UI {

using Engine::Wording;

void ProductPaintUIManager::OnWake() {
    buyButton->OnClick.Add(this, &ProductPaintUIManager::BuyCustomizeButtonClick);
    leaveButton->OnClick.Add(PaintScene::Instance.Get(), &PaintScene::Leave);
    undoButton->OnClick.Add(&*hand, &PaintingHand::Undo);
    undoAllButton->OnClick.Add(&*hand, &PaintingHand::UndoAll);
    for (const auto& tool : tools) {
        // A click on the tool that is already open slides the panel away; a click on another one
        // switches to its page.
        tool.button->OnClick.Add(this, [this, button = tool.button] {
            if (IsOpen(*button)) Close(*button);
            else Open(*button);
        });
    }
}

void ProductPaintUIManager::OnEnable() {
    const auto& scene = *PaintScene::Instance;
    const auto type = scene.PaintType();
    const bool isGarment = type == SelectedPaintType::ProductPaint, isBag = type == SelectedPaintType::ShoppingBagPaint;
    // Slots count from zero, so slot 0 is shown as design 1.
    title->SetText(isGarment ? Wording("Studio", "Special design", {std::to_string(scene.SelectedSlotDataIndex() + 1)})
                   : isBag   ? Wording("Studio", "Shopping bag")
                             : Wording("Studio", "Staff uniform"));
    UpdateBuyPrice(isGarment ? 100 : 500);
    exportImportUIParent->SetActive(isGarment || isBag);
    clothTypeSelectUI_OpenButton->Owner().SetActive(isGarment);
    shoppingBagSelectUI_OpenButton->Owner().SetActive(isBag);

    // A slide left over from the last visit would go on moving the panel after it is placed below.
    // Clearing isOpen matters as well: Slide does nothing if the panel already counts as open, and
    // the field starts as true.
    Engine::Tween::KillAll(*panel);
    isOpen = false;
    panel->Get<Engine::Rect>()->anchoredPosition.x = PlaceOfPanel(false);
    if (isGarment) OpenClothTypeSelectUI();
    else if (isBag) OpenShoppingBagTypeSelectUI();
    else Open(*std::ranges::find(tools, PaintingHand::Tool::Brush, &Tool::hand)->button);
}

void ProductPaintUIManager::OnFrame() {
    // Measured every frame because the panel's edge moves during a slide.
    FindRoom();
    const auto& scene = *PaintScene::Instance;
    // PictureDialog sets StopExitButton while its file browser is open.
    const bool isCovered = scene.leaveQuestion->IsVisible() || scene.StopExitButton;
    // PaintUI_UndoInput wants an alpha above 0.5, so exactly 0.5 also silences the undo keys if it
    // sits on this object.
    Owner().Get<Engine::CanvasGroup>()->alpha = isCovered ? 0.5f : 1;
    undoButton->SetInteractable(hand->CanUndo());
    undoAllButton->SetInteractable(hand->CanUndo());
}

/// The space between the tools and their options, whichever side they are on.
void ProductPaintUIManager::FindRoom() const {
    const auto first = rail->Get<Engine::Rect>()->LayoutArea(), second = panel->Get<Engine::Rect>()->LayoutArea();
    const bool inOrder = first.min.x < second.min.x;
    const auto screen = Engine::Canvas::ScreenSize();
    // The limits matter when the panel has slid off the screen: the space then ends at the
    // screen's edge, not at the panel.
    const float left = std::max(inOrder ? first.max.x : second.max.x, 0.0f);
    const float right = std::min(inOrder ? second.min.x : first.min.x, screen.x);
    auto& scene = *PaintScene::Instance;
    // Both values are in screen heights, the middle counted from the screen's centre. With a 1920
    // by 1080 screen and a space from 120 to 1320, the middle is (720 - 960) / 1080, about -0.22,
    // and the width 1200 / 1080, about 1.11.
    scene.middle = ((left + right) / 2 - screen.x / 2) / screen.y;
    if (right > left) scene.width = (right - left) / screen.y;  // not before the first layout
}

// --- tools and their options --------------------------------------------------------------------------------------

void ProductPaintUIManager::OpenClothTypeSelectUI() { Open(*clothTypeSelectUI_OpenButton); }
void ProductPaintUIManager::CloseClothTypeSelectUI() { Close(*clothTypeSelectUI_OpenButton); }
void ProductPaintUIManager::OpenShoppingBagTypeSelectUI() { Open(*shoppingBagSelectUI_OpenButton); }
void ProductPaintUIManager::CloseShoppingBagTypeSelectUI() { Close(*shoppingBagSelectUI_OpenButton); }

// Both parts are needed, since chosen keeps its tool after the panel has closed.
bool ProductPaintUIManager::IsOpen(const Engine::Button& tool) const { return isOpen && chosen == &tool; }

void ProductPaintUIManager::Open(const Engine::Button& button) {
    chosen = button;
    for (const auto& tool : tools) {
        const bool isChosen = tool.button == &button;
        tool.button->SetSelected(isChosen);
        tool.options->SetActive(isChosen);
        if (isChosen) hand->Choose(tool.hand);
    }
    // If the panel is already in, this does nothing and only the page changes.
    Slide(true);
}

void ProductPaintUIManager::Close(const Engine::Button& tool) {
    // Closing a tool that is not the open one must leave the other tool's page alone.
    if (IsOpen(tool)) Slide(false);
}

void ProductPaintUIManager::Slide(bool in) {
    // Stores the new state and stops if it is unchanged, so a repeated call does not start a
    // second slide.
    if (std::exchange(isOpen, in) == in) return;
    constexpr float Duration = 0.5f;
    auto& rect = *panel->Get<Engine::Rect>();
    Engine::Tween::Value(
        *panel, [&rect] { return rect.anchoredPosition.x; }, [&rect](float now) { rect.anchoredPosition.x = now; },
        PlaceOfPanel(in), Duration)
        .SetEase(in ? Engine::Ease::BackOut : Engine::Ease::BackIn)
        .SetId(panel->InstanceId());
}

float ProductPaintUIManager::PlaceOfPanel(bool in) const {
    constexpr float Margin = 24;
    const auto& rect = *panel->Get<Engine::Rect>();
    const float side = rect.pivot.x > 0.5f ? -1.0f : 1.0f;  // depends on the language's direction
    // With a pivot of 0 and a width of 400, the panel rests at 24 and hides at -496; with a pivot
    // of 1, at -24 and 496.
    return side * (in ? Margin : -rect.size.x - 4 * Margin);
}

// --- buying -------------------------------------------------------------------------------------------------------

void ProductPaintUIManager::UpdateBuyPrice(int price) {
    // Kept along with the button's text so that the price shown is the price charged.
    customizeBuyPrice = price;
    buyButton->SetText(Wording("Studio", "Buy", {std::to_string(price)}));
}

void ProductPaintUIManager::BuyCustomizeButtonClick() {
    auto& scene = *PaintScene::Instance;
    // The order matters: an inactive scene ends the test before any money is taken.
    if (scene.IsActive() && PlayerDatabase::Instance()->TryBuy(customizeBuyPrice, true)) scene.BuyPaintTexture();
}

}  // namespace Velmora::Game::ProductPaint::UI
