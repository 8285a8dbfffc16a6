/*
 * Shows a picture of each uniform and sends the selected one to the paint studio. The selection is
 * shared: the two template buttons set it, the customize button passes it to the studio, and the
 * way back uses it to renew the right picture. Uniforms customized while the page is enabled
 * arrive through an event.
 */
#include "store/UI/Computer/WorkerUniformDesignUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/UI/Computer/ComputerUI.h"

namespace Velmora::Game::Computer::UI {

void WorkerUniformDesignUI::OnWake() {
    femaleTemplate->OnClick.Add(this, [this] { Selected(PersonType::Woman); });
    maleTemplate->OnClick.Add(this, [this] { Selected(PersonType::Man); });
    customizeButton->OnClick.Add(this, &WorkerUniformDesignUI::CustomizeButtonClick);
}

void WorkerUniformDesignUI::OnEnable() {
    WhileEnabled(PaintSceneEvents::OnWorkerUniformCustomized, this, &WorkerUniformDesignUI::ShowUniform);
    // Both pictures are taken anew, as a uniform may have changed while the page was disabled.
    for (const auto wearer : {PersonType::Woman, PersonType::Man}) ShowUniform(wearer);
}

void WorkerUniformDesignUI::ShowUniform(PersonType wearer) {
    auto& image = wearer == PersonType::Man ? *maleImage : *femaleImage;
    // Without a photo the image keeps the texture it had.
    if (const auto photo = ProductPaint::PaintScene::Instance->PhotographUniform(wearer)) image.texture = photo;
}

void WorkerUniformDesignUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    Selected(PersonType::Woman);
}

void WorkerUniformDesignUI::Selected(PersonType wearer) {
    // Both buttons are set from the one value below, so they can't both look selected.
    selected = wearer;
    femaleTemplate->SetSelected(wearer == PersonType::Woman);
    maleTemplate->SetSelected(wearer == PersonType::Man);
}

void WorkerUniformDesignUI::CustomizeButtonClick() {
    // comeBack has to be stored before the studio opens, because ComeFromPaintScene calls it.
    comeBack = Owner().GetInParents<ComputerUI>()->HideForEditor();
    ProductPaint::PaintScene::Instance->ActiveWorkerTshirtPaintAre(selected, [this] { ComeFromPaintScene(); });
}

void WorkerUniformDesignUI::ComeFromPaintScene() {
    comeBack();
    ShowUniform(selected);
}

}  // namespace Velmora::Game::Computer::UI
