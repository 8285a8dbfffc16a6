/*
 * Fills a fixed set of picture slots with one house's photos and shows them on a panel, which
 * closes when it is clicked or when the component is disabled.
 */
#include "legacy/Game/House/HouseAdvertPhotosUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/House/HousePhoto.h"

namespace Hollwick {

void HouseAdvertPhotosUI::OnWake() { photoPanel->OnClick.Add(this, &HouseAdvertPhotosUI::CloseUI); }

void HouseAdvertPhotosUI::OpenUI(int houseNo) {
    houseNoText->SetText({"Houses", "House number", {std::to_string(houseNo)}});
    const auto taken = HousePhoto::AllOf(houseNo);
    // With 3 photos and 5 slots, slots 0 to 2 show and the other two are hidden with their texture
    // cleared. Photos beyond the last slot are left out.
    for (std::size_t i = 0; i < photos.size(); ++i) {
        photos[i]->Owner().SetActive(i < taken.size());
        photos[i]->texture = i < taken.size() ? taken[i] : nullptr;
    }
    photoPanel->Owner().SetActive(true);
}

void HouseAdvertPhotosUI::CloseUI() {
    if (photoPanel) photoPanel->Owner().SetActive(false);
}

}  // namespace Hollwick
