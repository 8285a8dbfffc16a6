#include "store/UI/Computer/WorkerUniformDesignUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/UI/Computer/ComputerUI.h"

namespace Velmora::Game::Computer::UI {

void WorkerUniformDesignUI::OnWake() {
    femaleTemplate->OnClick.Add(this, [this] { Selected(PersonType::Woman); });
    maleTemplate->OnClick.Add(this, [this] { Selected(PersonType::Man); });
    customizeButton->OnClick.Add(this, &WorkerUniformDesignUI::CustomizeButtonClick);
}

void WorkerUniformDesignUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    Selected(PersonType::Woman);
}

void WorkerUniformDesignUI::Selected(PersonType wearer) {
    selected = wearer;
    femaleTemplate->SetSelected(wearer == PersonType::Woman);
    maleTemplate->SetSelected(wearer == PersonType::Man);
}

void WorkerUniformDesignUI::CustomizeButtonClick() {
    auto& computer = *Owner().GetInParents<ComputerUI>();
    ProductPaint::PaintScene::Instance->ActiveWorkerTshirtPaintAre(selected, computer.GiveWayToEditor());
}

}  // namespace Velmora::Game::Computer::UI
