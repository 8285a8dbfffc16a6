#pragma once

#include <map>
#include <typeindex>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont {
class IInteractable;
class IInventoryInspectManager;
}  // namespace Trekmont

namespace Trekmont::UISystem {

class IObjectInspector;

/// Opens the screen that belongs to a station when the player uses it, beside his own things. The screens stand below
/// it.
class ObjectInspectControllerUI : public PlayerUIBehaviour {
public:
    void OnAttachment() override;
    /// Works for a station that he doesn't stand at, too. Nothing happens when none of the screens is for it.
    void OnInteract(IInteractable* interactable);

private:
    void OnInventoryInspectionEnded();

    Engine::Ref<IInventoryInspectManager> m_InventoryInspector;
    std::map<std::type_index, Engine::Ref<IObjectInspector>> m_ObjectInspectors;
    Engine::Ref<IObjectInspector> m_ActiveInspector;
};

}  // namespace Trekmont::UISystem
