#pragma once

#include "legacy/Game/Computer/ComputerUISystemManager.h"

namespace Hollwick {

class TabletController;

/// The town's desktop on the tablet, which also takes photos, and shows the town and the motel's books.
class TabletUISystemManager : public ComputerUISystemManager {
public:
    Engine::Ref<TabletController> tabletController;
    Engine::Ref<Page> motelUI, hologramMap;

    void Tablet_OpenMotelUI() { Open(motelUI); }
    void OpenHologramMap() { Open(hologramMap); }
    void OpenCamera();
    void CloseTablet();

    std::function<void()> HideForEditor() override;
    void CloseComputerUI() override { CloseTablet(); }
};

}  // namespace Hollwick
