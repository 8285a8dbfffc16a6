/*
 * Runs the paint store and the panel of chosen paints. OnStart sorts the paints into two lists, a
 * tab puts one of them into the long list, and a click on a card stores the choice for its kind.
 * Closing the store announces both choices through an event. The panel follows the roller's
 * events, independently of the store.
 */
#include "store/UI/Paint/PaintUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/Game/PaintingSystem/PaintRollerEvents.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"
#include "store/UI/Paint/PaintSwatch.h"
#include "store/UI/Paint/PaintUI_Template.h"

namespace Velmora::UI {

using Game::PaintAreaType;
using Game::PaintRollerEvents;
using Trekmont::Focus;

void PaintUI::OnWake() { exitButton->OnClick.Add(this, &PaintUI::CloseUI); }

void PaintUI::OnEnable() {
    WhileEnabled(OpenPaintStoreEvent, this, &PaintUI::OpenUI);
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStarted, this, &PaintUI::ActiveSelectedPaintsUI);
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStop, this, &PaintUI::DisableSelectedPaintsUI);
}

void PaintUI::OnStart() {
    for (const auto& asset : ContainerManager::Instance->basePaintScriptableObject->allPaintDataList) {
        // The lists point into the assets, which must therefore outlive this screen. Whatever is
        // not for walls counts as ground.
        const auto& paint = asset->paintData;
        (paint.paintAreaType == PaintAreaType::Wall ? wallPaintsList : groundPaintsList).push_back(&paint);
    }
}

void PaintUI::ActiveSelectedPaintsUI() { selectedDesignsUI_canvasGroup->Fade(true, 1); }
void PaintUI::DisableSelectedPaintsUI() { selectedDesignsUI_canvasGroup->Fade(false, 0.5f); }

void PaintUI::OpenUI() {
    isOpen = true;
    paintStoreParent_canvasGroup->Fade(true, 0.5f);
    // Read before ShowTabs, because the first tab is chosen here only on the first opening.
    const bool isFirstTime = !initiliazedTabButtons;
    ShowTabs();
    if (isFirstTime) OnClickTabButton(0);
    focus = Focus::Take(Focus::Mode::Pause, {}, [this] { CloseUI(); });
}

void PaintUI::CloseUI() {
    // The store can be closed by the button, the focus or a caller; a second call must not
    // announce the choices again.
    if (!std::exchange(isOpen, false)) return;
    paintStoreParent_canvasGroup->Fade(false, 0.3f);
    focus = {};
    // Either choice is null as long as no paint of that kind was selected.
    OnClosePaintStore(SelectedWallPaintData, SelectedGroundPaintData);
}

void PaintUI::OnClickTabButton(int buttonIndex) {
    ComputerWindowTab::OnClickTabButton(buttonIndex);
    if (buttonIndex == 0) ListWallPaints();
    else ListGroundPaints();
}

void PaintUI::List(const std::vector<Paint>& paints) {
    // The list is kept by reference and read whenever a row is filled, so it has to be a member,
    // never a temporary.
    list->fill = [this, &paints](Engine::SceneObject& row, int entry) {
        Fill(row, *paints[static_cast<std::size_t>(entry)]);
    };
    list->SetCount(paints.size());
}

PaintUI::Paint& PaintUI::Selected(PaintAreaType kind) {
    // Returned by reference, so that Fill can compare the choice and ButtonSelected can replace
    // it.
    return kind == PaintAreaType::Wall ? SelectedWallPaintData : SelectedGroundPaintData;
}

void PaintUI::Fill(Engine::SceneObject& row, const Data::Paint::PaintData& paint) {
    const auto& card = *row.Get<PaintUI_Template>();
    card.paintNameText->SetText(paint.Title());
    card.paintIconImage->Show(paint);
    card.paintPriceText->SetText(Engine::FormatDollars(paint.price));
    card.button->SetSelected(Selected(paint.paintAreaType) == &paint);
    // Set, not Add, as Refresh can fill the same row again.
    card.button->OnClick.Set(this, [this, &paint] { ButtonSelected(paint); });
}

void PaintUI::ButtonSelected(const Data::Paint::PaintData& paint) {
    Selected(paint.paintAreaType) = &paint;
    (paint.paintAreaType == PaintAreaType::Wall ? wallIconImage : groundIconImage)->Show(paint);
    // Filling the rows again moves the mark from the old card to the new one.
    list->Refresh();
}

}  // namespace Velmora::UI
