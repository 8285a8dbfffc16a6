/*
 * Shows the current building piece with its two neighbours in the category of custom pieces. The
 * buttons only ask the controller for another piece; the pictures and the name change when its
 * onObjectChanged event comes back.
 */
#include "framework/UISystem/Gameplay/Building/CustomBuildablesSelectionUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Building/BuildableType.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/Placeable.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Trekmont::UISystem {

void CustomBuildablesSelectionUI::OnAttachment() {
    auto& building = Module<IBuildingController>();
    building.onObjectChanged.Add(this, &CustomBuildablesSelectionUI::CurrentPlaceableChanged);
    m_Previous->OnClick.Add(this, [&building] { building.SelectNextPlaceable(false); });
    m_Next->OnClick.Add(this, [&building] { building.SelectNextPlaceable(true); });
    // Hidden until the first change of object shows that there is a piece to display.
    m_Panel->SetActive(false);
}

void CustomBuildablesSelectionUI::CurrentPlaceableChanged(BuildingSystem::Placeable* placeable) {
    constexpr auto* Pieces = PlaceableDatabase::k_CustomBuildingCategoryName;
    const bool joins = Module<IBuildingController>().BuildingMode() == BuildingSystem::BuildableType::SocketBased;
    // -1 stands for every case without a row to show. The placeable is read only in the
    // socket-based mode.
    const int index = joins ? PlaceableDatabase::GetIndexInCategory(placeable->m_PlaceableId, Pieces) : -1;
    m_Panel->SetActive(index >= 0);
    if (index < 0) return;
    const auto& pieces = PlaceableDatabase::GetCategory(Pieces)->Placeables;
    const auto count = static_cast<int>(pieces.size());
    const auto show = [&](Engine::Image& image, int at) {
        // Wraps round at both ends. With 5 pieces, -1 gives 4 % 5 = 4, the last, and 5 gives 10 %
        // 5 = 0, the first.
        const auto& piece = *pieces[static_cast<std::size_t>((at + count) % count)];
        image.texture = piece.Prototype().Get<BuildingSystem::Placeable>()->m_PlaceableIcon;
    };
    show(*m_PreviousImg, index - 1);
    show(*m_CurrentImg, index);
    show(*m_NextImg, index + 1);
    m_Name->SetText(placeable->PlaceableName());
}

}  // namespace Trekmont::UISystem
