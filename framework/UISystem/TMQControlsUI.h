/*
 * Holds two sets of key hints and remembers which one is showing. The handlers for the inventory's
 * events only pick a set; SetActiveControls does the switching.
 */
#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Label;
}
namespace Trekmont {
class IInventoryInspectManager;
enum class InventoryInspectState : int;
}  // namespace Trekmont

namespace Trekmont::UISystem {

/// Shows which keys do what, with a different set while the player looks into the inventory.
class TMQControlsUI : public PlayerUIBehaviour {
public:
    // A name and the objects that are shown and hidden together under it. Each entry must be set,
    // as Show doesn't check.
    struct ControlsBundleUI {
        Engine::Wording ControlsBundleName;
        std::vector<Engine::Ref<Engine::SceneObject>> CorrespondingControls;
        void EnableControlsUI() const { Show(true); }
        void DisableControlsUI() const { Show(false); }

    private:
        void Show(bool value) const;
    };
    Engine::Ref<Engine::Label> m_ControlsNameText;  // may be none
    ControlsBundleUI m_GeneralControls, m_InventoryControls;

    void OnAttachment() override;
    void OnDetachment() override;

private:
    void SetActiveControls(const ControlsBundleUI& controls);
    // The state makes no difference: every kind of inspection shows the same set.
    void EnableInventoryControls(InventoryInspectState) { SetActiveControls(m_InventoryControls); }
    void DisableInventoryControls() { SetActiveControls(m_GeneralControls); }

    Engine::Ref<IInventoryInspectManager> inspection;
    // Points at one of the two members above, and is null until the first attachment.
    const ControlsBundleUI* m_ActiveControlsBundle = nullptr;
};

}  // namespace Trekmont::UISystem
