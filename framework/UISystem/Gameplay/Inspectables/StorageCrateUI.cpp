/*
 * Shows what a storage station holds while the player inspects it. Inspect opens the panel, ties
 * the item view to the station's container and then opens the station; EndInspection takes this
 * back.
 */
#include "framework/UISystem/Gameplay/Inspectables/StorageCrateUI.h"

#include "engine/ui/Label.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

const std::type_info& StorageCrateUI::InspectableType() const { return typeid(StorageStation); }

void StorageCrateUI::Inspect(IInteractable& station) {
    // Throws std::bad_cast for another kind of station, before the panel is shown.
    m_Storage = dynamic_cast<StorageStation&>(station);
    m_Panel->Show(true);
    m_StationNameText->SetText(m_Storage->DescriptionText());
    m_ItemContainer->AttachToContainer(m_Storage->ItemContainer());
    m_Storage->OpenStation();
}

void StorageCrateUI::EndInspection() {
    m_ItemContainer->DetachFromContainer();
    m_Panel->Show(false);
    // Empty if no inspection came before.
    if (m_Storage) m_Storage->CloseStation();
}

}  // namespace Trekmont::UISystem
